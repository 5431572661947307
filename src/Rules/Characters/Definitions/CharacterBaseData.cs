using Game.Battles.Auras;
using Game.Battles.Automation;
using Game.Characters.Abilities;
using Game.Characters.Talents;
using Game.StaticData;
using Infrastructure.Content;
using Infrastructure.Localization;
using Infrastructure.Versions;

namespace Game.Characters.Definitions;

/// What there is to know about a hero, a dragon, an enemy or a thing on the board before anybody owns or meets it.
[Rows("characters/heroes", "characters/dragons", "characters/enemies", "characters/bosses",
    "characters/lands", "characters/people", "characters/dungeons", NameMember = "charClass")]
public sealed record CharacterBaseData : IVersionable
{
    public const int UNSUPPORTED_CHARACTER_ID = -1;

    /// A copy for another class has this number, plus ten times the character's own, plus the class.
    public const int DUPLICATE_CHARACTER_BASE_ID = 100000;

    public int id { get; init; }
    public string displayName { get; init; } = "";
    public DataAvailability Availability { get; init; }

    public CharacterClasses classId { get; init; }
    public CharacterTypes type { get; init; }
    public CharacterFaction faction { get; init; }
    public ObjectRarity charValue { get; init; }
    public CharacterRole Role { get; init; }

    [AllowedRange(0, 12)] public int MovementRange { get; init; }
    [AllowedRange(0, 12)] public int AbilityRange { get; init; }
    public float health { get; init; }
    public float attack { get; init; }
    public float defense { get; init; }
    public float pierce { get; init; }
    public float shieldEfficiency { get; init; }
    public float BlockDamage { get; init; }
    [AllowedRange(0, 100)] public float blockRate { get; init; }
    public float criticalDamage { get; init; }
    [AllowedRange(0, 100)] public float criticalRate { get; init; }

    /// The name under which the character is drawn.
    public string CharClass { get; init; } = "";
    /// For a row without stats: how many times as strong as others of its kind.
    public float Budget { get; init; } = 1;
    /// How many times as hard it strikes as others of its role. It lasts the shorter for it.
    public float Ferocity { get; init; } = 1;
    [AllowedRange(1, 4)] public int TileWidth { get; init; } = 1;
    [AllowedRange(1, 4)] public int TileHeight { get; init; } = 1;

    public int ShardsCost { get; init; }
    public AutomationSchemaData? AutomationSchemaData { get; init; }
    public bool ShouldExcludeFromBook { get; init; }
    public bool shouldExcludeFromSummon { get; init; }

    /// True if there is a copy of this character for every class.
    public bool ShouldInflate { get; init; }
    public string MinimumAppVersion { get; init; } = "";

    public IReadOnlyList<CharacterAbilityBaseData>? characterAbilities { get; init; }
    public IReadOnlyList<CharacterTraitBaseData>? characterTraits { get; init; }
    public IReadOnlyList<CharacterAura> characterAuras { get; init; } = [];

    public ObjectRarity Rarity => charValue;
    public int Health => (int)health;
    public int Attack => (int)attack;
    public int Defense => (int)defense;
    public int Pierce => (int)pierce;
    public int ShieldEfficiency => (int)shieldEfficiency;
    public int BlockRate => (int)blockRate;
    public int CriticalDamage => (int)criticalDamage;
    public int CriticalRate => (int)criticalRate;

    /// Copies for other classes bear the name of the first.
    public string LocalizedName => HeroNameFormat(id.ToDeflatedCharacterId()).TryTranslate() ?? displayName;

    public bool IsSupported => id != UNSUPPORTED_CHARACTER_ID;
    public bool IsDragon => type == CharacterTypes.CharacterTypeDragon;
    public bool IsShardCharacter => ShardsCost >= 1 && !IsDragon;
    public bool HasShardArt => ShardsCost >= 1 || IsDragon;
    public bool IsBigCharacter => TileWidth > 1 || TileHeight > 1;
    public bool ShouldAllowAscension => charValue != ObjectRarity.Common;

    public static string HeroNameFormat(int heroId) => $"HeroNames.Hero_{heroId}";

    public bool Equals(CharacterBaseData? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => id;
}
