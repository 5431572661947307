using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData;

namespace Game.Fusion;

/// An event in which heroes become somebody new.
public interface IBaseFusionEventConfig
{
    int Id { get; }
    FusionEventSchedule Schedule { get; }

    /// Can be done again and again.
    bool IsUnlimited { get; }
    bool ShouldExcludeFromTavern { get; }
    int UnlockAtPlayerLevel { get; }

    /// Opens at a level, and is new then.
    bool IsUnlockedEvent => UnlockAtPlayerLevel > 1;

    /// Stays for good once it is open.
    bool IsFixedEvent { get; }

    CharacterBaseData? PrimaryCharacterBaseData { get; }
    int PrimaryCharacterId { get; }
    string DescriptionLocKey { get; }
}

public sealed class FusionEventConfig : IBaseFusionEventConfig
{
    public int Id { get; init; }
    public FusionConfig Primary { get; init; } = new();

    /// How to come by those whom the first recipe asks for, in their order.
    public IReadOnlyList<FusionConfig> Secondary { get; init; } = [];
    public bool IsUnlimited { get; init; }
    public bool ShouldExcludeFromTavern { get; init; }
    public int UnlockAtPlayerLevel { get; init; }
    public bool IsFixedEvent { get; init; }
    public FusionEventSchedule Schedule { get; init; }
    public string DescriptionLocKey { get; init; } = "";

    public CharacterBaseData? PrimaryCharacterBaseData => Primary.Reward.AsCharacterBaseData;
    public int PrimaryCharacterId => Primary.Reward.itemId;

    public IEnumerable<FusionConfig> AllRecipes => Secondary.Prepend(Primary);
}

public sealed class DragonFusionEventConfig : IBaseFusionEventConfig
{
    public int Id { get; init; }

    /// The dragon whose shards are won.
    public int CharacterId { get; init; }
    public bool ShouldExcludeFromTavern { get; init; }
    public int UnlockAtPlayerLevel { get; init; }
    public bool IsFixedEvent { get; init; }
    public FusionEventSchedule Schedule { get; init; }
    public string DescriptionLocKey { get; init; } = "";

    public bool IsUnlimited => false;
    public CharacterBaseData? PrimaryCharacterBaseData => DataLoader.GetCharactersBaseDataByID(CharacterId);
    public int PrimaryCharacterId => CharacterId;
}
