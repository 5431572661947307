using Game.Battles.Map;
using Game.Empire;
using Game.MiniEvents;
using Game.Offers;
using Game.Stickers;
using Game.Summons;
using Infrastructure.Content;

namespace Game.Players.Seasons;

/// A season with its own heroes, offers and events. Images and music are referenced by address, heroes and events by id.
public sealed record SeasonConfig
{
    public required string Id { get; init; }
    public string AnalyticsName { get; init; } = "";
    public string TitleLocKey { get; init; } = "";
    public string ScheduleUrl { get; init; } = "";

    /// When the season begins, in Unix milliseconds. StartDate is inclusive, EndDate exclusive.
    public long StartDate { get; init; }
    public long EndDate { get; init; }

    public IReadOnlyList<int> Heroes { get; init; } = [];
    public IReadOnlyList<int> ExcludedFromSummon { get; init; } = [];
    public IReadOnlyList<OfferData> Offers { get; init; } = [];
    public IReadOnlyList<SummonConfigData> SummonConfigs { get; init; } = [];
    public IReadOnlyList<DelayedSeasonEvent<int>> DelayableFusionEventConfigs { get; init; } = [];
    public IReadOnlyList<int> DragonFusionEventConfigs { get; init; } = [];
    /// The season's mini events. If a yearly season has several, each year uses the next one, with another boss.
    public IReadOnlyList<MiniEventDataObject> MiniEventDataObjects { get; init; } = [];
    public StickerAlbumConfigObject? StickerAlbum { get; init; }

    public string AnnouncementTextLocKey { get; init; } = "";
    [FileReference("drawings/icons")] public string? AnnouncementIcon { get; init; }
    public BattleScenery AnnouncementTopScenery { get; init; }
    public string SeasonStartedNotificationTitle { get; init; } = "";
    public string SeasonStartedNotificationBody { get; init; } = "";

    /// The names of the tints for the kingdom's ground and water during the season, such as "Snow". Null for the usual colours.
    public string? KingdomScreenBackground { get; init; }
    public string? KingdomScreenWater { get; init; }

    /// The name of an object that flies over the kingdom during this season in place of a cloud. Null keeps the cloud.
    public string? KingdomScreenSky { get; init; }
    public string? KingdomScreenSky2 { get; init; }
    public string? KingdomScreenOverlayTemplate { get; init; }
    public string? KingdomScreenMusic { get; init; }

    /// The drawings of the objects that decorate the entrances of the kingdom's buildings during the season, such as a snowman, by type of building.
    public IReadOnlyDictionary<KingdomStructureType, string> KingdomStructureOverlays { get; init; } = new Dictionary<KingdomStructureType, string>();
}
