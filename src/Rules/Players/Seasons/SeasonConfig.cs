using Game.Battles.Map;
using Game.Empire;
using Game.MiniEvents;
using Game.Offers;
using Game.Stickers;
using Game.Summons;
using Infrastructure.Content;

namespace Game.Players.Seasons;

/// A stretch of the calendar with heroes, offers and events of its own. Pictures and music are named by their addresses, what comes in a season by its id.
public sealed record SeasonConfig
{
    public required string Id { get; init; }
    public string AnalyticsName { get; init; } = "";
    public string TitleLocKey { get; init; } = "";
    public string ScheduleUrl { get; init; } = "";

    /// The first moment, and the first one after it.
    public long StartDate { get; init; }
    public long EndDate { get; init; }

    public IReadOnlyList<int> Heroes { get; init; } = [];
    public IReadOnlyList<int> ExcludedFromSummon { get; init; } = [];
    public IReadOnlyList<OfferData> Offers { get; init; } = [];
    public IReadOnlyList<SummonConfigData> SummonConfigs { get; init; } = [];
    public IReadOnlyList<DelayedSeasonEvent<int>> DelayableFusionEventConfigs { get; init; } = [];
    public IReadOnlyList<int> DragonFusionEventConfigs { get; init; } = [];
    /// Its boss changes from year to year, and each has a mini event of its own.
    public IReadOnlyList<MiniEventDataObject> MiniEventDataObjects { get; init; } = [];
    public StickerAlbumConfigObject? StickerAlbum { get; init; }

    public string AnnouncementTextLocKey { get; init; } = "";
    [FileReference("drawings/icons")] public string? AnnouncementIcon { get; init; }
    public BattleScenery AnnouncementTopScenery { get; init; }
    public string SeasonStartedNotificationTitle { get; init; } = "";
    public string SeasonStartedNotificationBody { get; init; } = "";

    /// Tints for the land and its rivers.
    public string? KingdomScreenBackground { get; init; }
    public string? KingdomScreenWater { get; init; }

    /// Props that fly in place of a cloud.
    public string? KingdomScreenSky { get; init; }
    public string? KingdomScreenSky2 { get; init; }
    public string? KingdomScreenOverlayTemplate { get; init; }
    public string? KingdomScreenMusic { get; init; }

    /// What stands beside the doors.
    public IReadOnlyDictionary<KingdomStructureType, string> KingdomStructureOverlays { get; init; } = new Dictionary<KingdomStructureType, string>();
}
