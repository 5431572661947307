using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData;

namespace Game.Fusion;

/// Configures an event in which several heroes are consumed to get another character.
public interface IBaseFusionEventConfig
{
    int Id { get; }
    FusionEventSchedule Schedule { get; }

    /// True if the fusion event can be repeated without limit.
    bool IsUnlimited { get; }
    bool ShouldExcludeFromTavern { get; }
    int UnlockAtPlayerLevel { get; }

    /// True if the event becomes available at a certain player level, and is announced as new when the player reaches it.
    bool IsUnlockedEvent => UnlockAtPlayerLevel > 1;

    /// True if the fusion event never ends once it is unlocked.
    bool IsFixedEvent { get; }

    CharacterBaseData? PrimaryCharacterBaseData { get; }
    int PrimaryCharacterId { get; }
    string DescriptionLocKey { get; }
}

public sealed class FusionEventConfig : IBaseFusionEventConfig
{
    public int Id { get; init; }
    public FusionConfig Primary { get; init; } = new();

    /// The recipes for the heroes that the main recipe needs, in the same order as its requirements.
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

    /// The dragon whose shards the player gets in this fusion event.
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
