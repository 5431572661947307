using Game.Battles.Auras;
using Game.Battles.Automation;
using Game.Characters.Abilities;
using Game.Characters.Talents;
using Game.StaticData;
using Infrastructure.Content;
using Infrastructure.Localization;
using Infrastructure.Versions;

namespace Game.Characters.Definitions;

/// The definition of a character: a hero, dragon, enemy or object on the board.
[Rows("characters/heroes", "characters/dragons", "characters/enemies", "characters/bosses",
    "characters/lands", "characters/people", "characters/dungeons", NameMember = "charClass")]
public sealed record CharacterBaseData : IVersionable
{
    public const int UNSUPPORTED_CHARACTER_ID = -1;

    /// The first id of the copies of characters that belong to another hero class than the original. A copy's id is this number, plus ten times the
    /// original's id, plus the class.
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

    /// The name of the character's drawing.
    public string CharClass { get; init; } = "";
    /// The strength compared to others of its kind. Only used to generate the character's stats if the content defines none.
    public float Budget { get; init; } = 1;
    /// The character's attack compared to others of the same role. The health is reduced accordingly.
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

    /// The localized name. A hero who exists in every class has the same name in all of them.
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
