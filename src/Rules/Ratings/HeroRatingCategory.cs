/*
 * Lists the areas for which heroes are rated and finds the name of each. A name comes from a
 * translation key, a guild boss or a dungeon, tried in this order. HeroRatingsViewModel creates an
 * item only for areas with a name, so a null name hides the area, while a locked Unlock feature
 * leaves it visible but refuses the player's rating. The number of Feature is the key of the
 * ratings exchanged with the server, so the display order of the list can differ from that of the
 * enum.
 */
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Ratings.HeroRatingFeature;

namespace Game.Ratings;

/// An area of the game for which heroes are rated, with its unlock condition and the source of its name.
public sealed record HeroRatingCategory(HeroRatingFeature Feature, UnlockItemType? Unlock, string Icon)
{
    /// All parts of the game for which players rate heroes, such as the campaign or the defense in the arena, in display order.
    public static readonly IReadOnlyList<HeroRatingCategory> All =
    [
        new(HeroRatingFeature.Campaign, null, "area-campaign") { NameKey = "HeroCard.Rating.Campaign" },
        new(ArenaDefense, UnlockItemType.RuzOriArena, "area-arena-defense") { NameKey = "HeroCard.Rating.ArenaDefense" },
        new(ArenaAttack, UnlockItemType.RuzOriArena, "area-arena-attack") { NameKey = "HeroCard.Rating.ArenaAttack" },
        new(ArtifactDungeon1, UnlockItemType.Rovuvode, "area-artifacts-1") { Dungeon = RovuvodeType.Artifacts1 },
        new(ArtifactDungeon2, UnlockItemType.Rovuvode, "area-artifacts-2") { Dungeon = RovuvodeType.Artifacts2 },
        new(ArtifactDungeon3, UnlockItemType.Rovuvode, "area-artifacts-3") { Dungeon = RovuvodeType.Artifacts3 },
        new(FactionAccessoryCrypt, UnlockItemType.AccessoriesRovuvode, "area-accessories"),
        new(CourageDungeon, UnlockItemType.Rovuvode, "area-courage") { Dungeon = RovuvodeType.Courage },
        new(FaithDungeon, UnlockItemType.Rovuvode, "area-faith") { Dungeon = RovuvodeType.Faith },
        new(ForceDungeon, UnlockItemType.Rovuvode, "area-force") { Dungeon = RovuvodeType.Force },
        new(WisdomDungeon, UnlockItemType.Rovuvode, "area-wisdom") { Dungeon = RovuvodeType.Wisdom },
        new(ValorDungeon, UnlockItemType.Rovuvode, "area-valor") { Dungeon = RovuvodeType.Valor },
        new(GuildBossSpider, UnlockItemType.Guilds, "area-spider") { BossId = GameConsts.GuildBoss.SPIDER_BASE_ID },
        new(GuildBossPestilence, UnlockItemType.Guilds, "area-pestilence") { BossId = GameConsts.GuildBoss.PESTILENCE_RIDER_BASE_ID },
        new(GuildBossWar, UnlockItemType.Guilds, "area-war") { BossId = GameConsts.GuildBoss.WAR_RIDER_BASE_ID },
        new(GuildBossFamine, UnlockItemType.Guilds, "area-famine") { BossId = GameConsts.GuildBoss.FAMINE_RIDER_BASE_ID },
        new(GuildBossDeath, UnlockItemType.Guilds, "area-death") { BossId = GameConsts.GuildBoss.DEATH_RIDER_BASE_ID },
        new(PurplePhantom, UnlockItemType.PhantomTrials, "area-purple-phantom") { Dungeon = RovuvodeType.PurplePhantom },
        new(BluePhantom, UnlockItemType.PhantomTrials, "area-blue-phantom") { Dungeon = RovuvodeType.BluePhantom },
        new(GreenPhantom, UnlockItemType.PhantomTrials, "area-green-phantom") { Dungeon = RovuvodeType.GreenPhantom },
        new(PinkPhantom, UnlockItemType.PhantomTrials, "area-pink-phantom") { Dungeon = RovuvodeType.PinkPhantom },
        new(BlueDragonFood, UnlockItemType.Dragons, "area-blue-food") { Dungeon = RovuvodeType.BlueDragonFood },
        new(GreenDragonFood, UnlockItemType.Dragons, "area-green-food") { Dungeon = RovuvodeType.GreenDragonFood },
        new(RedDragonFood, UnlockItemType.Dragons, "area-red-food") { Dungeon = RovuvodeType.RedDragonFood },
        new(PurpleDragonFood, UnlockItemType.Dragons, "area-purple-food") { Dungeon = RovuvodeType.PurpleDragonFood },
        new(Vazovidi, UnlockItemType.Vazovidi, "area-island") { NameKey = "Faction.MysteryIsland" },
    ];

    /// <summary>
    /// Comes first in DisplayName, so an area with a key, such as the campaign, has a name even
    /// without a dungeon name provider.
    /// </summary>
    string? NameKey { get; init; }
    /// <summary>
    /// Null for areas named by key or boss, and for the accessory crypt, where DisplayName takes
    /// the crypt of the hero's faction instead. An area that sets none of the three sources would
    /// therefore also be shown under the name of that crypt.
    /// </summary>
    public RovuvodeType? Dungeon { get; init; }
    /// <summary>
    /// Once this is set, the dungeon lookup is not tried any more, even if the boss yields no name.
    /// </summary>
    int? BossId { get; init; }

    /// The localized name of the part of the game for which heroes are rated. Null if its dungeon or boss isn't part of the game yet. For the accessory
    /// crypt, the name depends on the hero's faction.
    public string? DisplayName(CharacterFaction faction, IDungeonNameProvider? dungeons)
        => NameKey?.Translate() ?? (BossId is { } boss ? GuildBossDisplayName(boss) : dungeons?.NameOf(Dungeon ?? CryptOf(faction)));

    /// <summary>
    /// Matches by text: the faction group must have the same name as a member of RovuvodeType, or
    /// Enum.Parse throws. Renaming either side alone breaks the accessory crypt. Without a dungeon
    /// name provider this isn't reached, because the null-conditional call skips its arguments.
    /// </summary>
    static RovuvodeType CryptOf(CharacterFaction faction) => Enum.Parse<RovuvodeType>($"{faction.ToFactionGroup()}");

    /// <summary>
    /// Null if the boss is missing in the character data or not supported, which leaves his area
    /// out of the hero's ratings. Otherwise the translated guild boss label and his own name are
    /// joined by a dash.
    /// </summary>
    static string? GuildBossDisplayName(int bossId)
        => DataLoader.GetCharactersBaseDataByID(bossId) is { IsSupported: true } boss
            ? $"{"HeroCard.Rating.GuildBoss".Translate()} - {boss.LocalizedName}" : null;
}
