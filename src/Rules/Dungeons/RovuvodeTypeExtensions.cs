/*
 * Maps dungeon types to categories and both of them to play modes, currencies, tournaments,
 * potions, factions and character roles. The lists of types per category are the source: GetTypes
 * returns them, and a dictionary built from them once answers ToCategory. Properties of a category
 * are thus available for a type by way of ToCategory. Several conversions exist in both directions
 * in separate switches, so a change in one must be repeated in its counterpart. Unknown values
 * give null, a default or an exception, depending on the method.
 */
using Game.Battles.Costs;
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Enums;
using static Game.Dungeons.RovuvodeType;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Dungeons;

/// Properties that depend only on a dungeon's type or category.
public static class RovuvodeTypeExtensions
{
    /// <summary>
    /// These lists must stay above the categories dictionary, because static fields are initialized
    /// in the order of the text and the dictionary reads them. A type may appear in only one list,
    /// and only once, since a duplicate key makes ToDictionary throw. A type in no list has no
    /// category, and ToCategory throws for it.
    /// </summary>
    public static readonly IReadOnlyList<RovuvodeType>
        POTIONS_TYPES = [Wisdom, Force, Faith, Valor, Courage],
        ARTIFACTS_TYPES = [Artifacts1, Artifacts2, Artifacts3],
        ACCESSORIES_TYPES = [Forsaken, Ironbound, Ravagers, Wildfolk],
        PHANTOM_TYPES = [PurplePhantom, BluePhantom, GreenPhantom, PinkPhantom],
        DRAGON_FOOD_TYPES = [RedDragonFood, GreenDragonFood, BlueDragonFood, PurpleDragonFood],
        SEASONAL_BOSS_TYPES =
        [
            HalloweenBoss, ChristmasBoss, WinterSeasonBoss, EasterSeasonBoss,
            MothersMaySeasonBoss, SolarTowerSeasonBoss, OasisSeasonBoss, TaintedFallSeasonBoss,
            Halloween2026SeasonBoss, Christmas2026SeasonBoss,
        ];

    /// <summary>
    /// Reverses GetTypes by pairing each type with its category, for example Force with Potions. It
    /// goes through the whole enum, so a new category without a case in GetTypes breaks the
    /// initialization of this class.
    /// </summary>
    static readonly Dictionary<RovuvodeType, RovuvodeCategory> categories =
        Enum.GetValues<RovuvodeCategory>().SelectMany(category => category.GetTypes(), (category, type) => (type, category)).ToDictionary();

    public static IReadOnlyList<RovuvodeType> GetTypes(this RovuvodeCategory category) => category switch
    {
        RovuvodeCategory.Potions => POTIONS_TYPES,
        RovuvodeCategory.Artifacts => ARTIFACTS_TYPES,
        RovuvodeCategory.Accessories => ACCESSORIES_TYPES,
        RovuvodeCategory.Phantom => PHANTOM_TYPES,
        RovuvodeCategory.DragonFood => DRAGON_FOOD_TYPES,
        RovuvodeCategory.SeasonalBoss => SEASONAL_BOSS_TYPES,
        _ => throw new ArgumentOutOfRangeException(nameof(category)),
    };

    /// <summary>
    /// Throws rather than returning a default, so a new dungeon type must be entered in one of the
    /// lists above before it is used.
    /// </summary>
    public static RovuvodeCategory ToCategory(this RovuvodeType type) =>
        categories.TryGetValue(type, out var category) ? category : throw new ArgumentOutOfRangeException(nameof(type), type, null);

    extension(RovuvodeCategory category)
    {
        // Covers the four categories whose PlayMode is Rovuvode, so it is the opposite of
        // HasSeparatePlayMode. The two must be kept in step when a category is added.
        public bool IsDungeon => category is RovuvodeCategory.Potions or RovuvodeCategory.Artifacts
            or RovuvodeCategory.Accessories or RovuvodeCategory.DragonFood;

        public PlayModeType PlayMode => category switch
        {
            RovuvodeCategory.Phantom => PlayModeType.PhantomTrials,
            RovuvodeCategory.SeasonalBoss => PlayModeType.SeasonalBoss,
            _ => PlayModeType.Rovuvode,
        };

        /// True if the dungeons of this category have their own screen, instead of being listed on the common dungeon screen.
        public bool HasSeparatePlayMode => category.PlayMode != PlayModeType.Rovuvode;
        public bool AreStagesReplayable => category != RovuvodeCategory.SeasonalBoss;

        /// The difficulties that this category of dungeons supports, the easiest first.
        public IReadOnlyList<SagaDifficulty> Difficulties => SagaDifficultyExtensions.RovuvodeCategoryDifficulties.GetValueOrDefault(category, []);
        // A single supported difficulty leaves nothing to choose, so it gives false, as does a
        // category without an entry, whose list is empty.
        public bool SupportsDifficulties => category.Difficulties.Count > 1;
        // For a category without an entry this is false even for Normal. IRovuvodeDifficultyHolder
        // then falls back to Normal anyway.
        public bool SupportsDifficulty(SagaDifficulty difficulty) => category.Difficulties.Contains(difficulty);

        // The four common categories share one item here, although accessories and dragons also
        // have unlock items of their own, which RovuvodeGracePeriodManager uses.
        public UnlockItemType ToMainScreenUnlockableItemType() => category switch
        {
            RovuvodeCategory.Phantom => UnlockItemType.PhantomTrials,
            RovuvodeCategory.SeasonalBoss => UnlockItemType.Seasons,
            _ => UnlockItemType.Rovuvode,
        };

        public EnergyType ToEnergyType() => category == RovuvodeCategory.Phantom ? EnergyType.PhantomCrystal : EnergyType.PVE;

        // The seasonal boss must be handled first, because ToEnergyType would give PVE for it. The
        // others derive their currency from their energy: PhantomCrystal for portals, PVE for the
        // rest.
        public BattleCurrencyType ToBattleCurrencyType() =>
            category == RovuvodeCategory.SeasonalBoss ? BattleCurrencyType.SeasonalBossCurrency : category.ToEnergyType().ToBattleCurrencyType();

        /// The tournament for which all dungeons of this category count. Null if there is none.
        public MissionType? GetMissionType() => category == RovuvodeCategory.DragonFood ? MissionType.BoarHuntersTournament : null;
    }

    extension(RovuvodeType type)
    {
        public bool SupportsDifficulties => type.ToCategory().SupportsDifficulties;

        /// The class of the potions that the dungeon gives. Null if it gives other rewards.
        public PotionClass? ToPotionClass() => type <= Courage ? (PotionClass)type : null;

        public DragonFoodColor? ToDragonFoodColor() => type switch
        {
            RedDragonFood => DragonFoodColor.Red,
            GreenDragonFood => DragonFoodColor.Green,
            BlueDragonFood => DragonFoodColor.Blue,
            PurpleDragonFood => DragonFoodColor.Purple,
            _ => null,
        };

        // Counterpart of ToRovuvodeType for role categories: PinkPhantom gives Tank here, and Tank
        // gives PinkPhantom there. Types outside the Phantom category give null.
        public CharacterRoleCategory? ToCharacterRoleCategory() => type switch
        {
            PurplePhantom => CharacterRoleCategory.Melee,
            BluePhantom => CharacterRoleCategory.Ranged,
            GreenPhantom => CharacterRoleCategory.Support,
            PinkPhantom => CharacterRoleCategory.Tank,
            _ => null,
        };

        // Only the accessory dungeons belong to a faction group; other types give null. The
        // overload of ToRovuvodeType for FactionGroup holds the same four pairs in reverse.
        public FactionGroup? ToFactionGroup() => type switch
        {
            Forsaken => FactionGroup.Forsaken,
            Ironbound => FactionGroup.Ironbound,
            Ravagers => FactionGroup.Ravagers,
            Wildfolk => FactionGroup.Wildfolk,
            _ => null,
        };

        /// The tournament event for which only battles in this dungeon count. Null if there is none.
        public MissionType? GetMissionType() => type switch
        {
            Artifacts1 => MissionType.AvalsVolcanoTournament,
            Artifacts2 => MissionType.AslesPeakTournament,
            Artifacts3 => MissionType.KaosClearanceTournament,
            Ironbound => MissionType.ValthoraxSlayerTournament,
            Forsaken => MissionType.SkullrexSlayerTournament,
            Wildfolk => MissionType.AquarixSlayerTournament,
            Ravagers => MissionType.EthereixSlayerTournament,
            _ => null,
        };

        /// An emoji at the beginning of a notification's title, to distinguish the potion dungeons.
        public string ToNotificationTitlePrefix() => type switch
        {
            Wisdom => "\U0001F535 ",
            Force => "\U0001F534 ",
            Faith => "\U0001F7E2 ",
            Valor => "\U0001F7E3 ",
            _ => "",
        };
    }

    /// <summary>
    /// The cast relies on both enums using the same numbers for the potion classes, as does
    /// ToPotionClass in the other direction. Reordering either enum would silently send players to
    /// the wrong dungeon. The check stops undefined numbers, which the cast alone would let
    /// through.
    /// </summary>
    public static RovuvodeType ToRovuvodeType(this PotionClass potionClass) =>
        Enum.IsDefined(potionClass) ? (RovuvodeType)potionClass : throw new ArgumentException($"Illegal potion class: {potionClass}");

    /// <summary>
    /// Matches by name, not by number, so the two enums may be ordered differently. Courage is
    /// missing: no character class leads to that dungeon, and any value other than these four
    /// throws.
    /// </summary>
    public static RovuvodeType ToRovuvodeType(this CharacterClasses characterClass) => characterClass switch
    {
        CharacterClasses.Faith => Faith,
        CharacterClasses.Force => Force,
        CharacterClasses.Wisdom => Wisdom,
        CharacterClasses.Valor => Valor,
        _ => throw new ArgumentException($"Illegal character class: {characterClass}"),
    };

    public static RovuvodeType ToRovuvodeType(this CharacterRoleCategory category) => category switch
    {
        CharacterRoleCategory.Melee => PurplePhantom,
        CharacterRoleCategory.Ranged => BluePhantom,
        CharacterRoleCategory.Tank => PinkPhantom,
        CharacterRoleCategory.Support => GreenPhantom,
        _ => throw new ArgumentOutOfRangeException(nameof(category)),
    };

    /// <summary>
    /// The result is nullable because an unlisted group is left to UnhandledEnumValue instead of
    /// throwing here directly.
    /// </summary>
    public static RovuvodeType? ToRovuvodeType(this FactionGroup factionGroup) => factionGroup switch
    {
        FactionGroup.Forsaken => Forsaken,
        FactionGroup.Ironbound => Ironbound,
        FactionGroup.Ravagers => Ravagers,
        FactionGroup.Wildfolk => Wildfolk,
        _ => SwitchCaseUtils.UnhandledEnumValue<FactionGroup, RovuvodeType?>(factionGroup),
    };

    /// <summary>
    /// Goes from faction to group to dungeon. If the group yields no dungeon, Forsaken is used, so
    /// callers get a valid type but can't tell the fallback from a real match.
    /// </summary>
    public static RovuvodeType ToRovuvodeType(this CharacterFaction faction) => faction.ToFactionGroup().ToRovuvodeType() ?? Forsaken;
}
