using Game.Battles.Map;
using Game.Campaign;
using Game.Dungeons;
using Game.Missions;
using Game.Missions.Templates;
using Game.Offers;
using Infrastructure.Content;

namespace Game.MiniEvents;

/// A few days around one thing: its own quests, a great prize for all of them, an offer or two, and in a season its boss.
/// The type of its quests is its name in the save.
[Rows("mini-events/events", NameMember = "name")]
public sealed class MiniEventDataObject
{
    public required string Name { get; set; }
    public string TitleLocalizationKey { get; init; } = "";
    public string DescriptionLocalizationKey { get; init; } = "";

    /// How long it runs. One that belongs to a season runs as long as that, and then so many hours more.
    public int DurationHours { get; init; }
    [FileReference("drawings/icons")] public string BubbleIcon { get; init; } = "";

    /// The landscape of its page, and who stands there.
    public BattleScenery Scenery { get; init; } = BattleScenery.Overworld;
    public required string Host { get; init; }

    public MiniEventTriggerCondition TriggerCondition { get; init; }
    public string? StageId { get; init; }
    public int PlayerLevel { get; init; }
    public UnlockItemType UnlockedFeature { get; init; }

    /// The id of a building's place.
    public string? StructureInstance { get; init; }
    public int StructureLevel { get; init; }

    /// These must be over before it begins.
    public IReadOnlyList<SideQuestType> DependentMiniEventTypes { get; init; } = [];

    /// False where the online world's offers for mini events are shown instead.
    public bool IsLocalOffer { get; init; } = true;
    public IReadOnlyList<OfferData> Offers { get; init; } = [];

    public MissionConfigsDataObject? Missions { get; init; }
    public string AnalyticsEventName { get; init; } = "";

    /// The dungeon of its season's boss.
    public RovuvodeType? SeasonalBossType { get; init; }
    public string PlayModePanelSprite { get; init; } = "";

    /// Also for players who were there before it.
    public bool ShouldStartRetroactivelyOnLoad { get; init; }
    public bool ShouldShowAnnouncement { get; init; } = true;

    /// What the player did before it began counts, too.
    public bool CountsEarlierDeeds { get; init; }

    public SideQuestType Type => Missions?.MissionType ?? default;
    public bool HasSeasonalBoss => SeasonalBossType != null;

    /// Copies, for they become the player's own records.
    public IReadOnlyList<OfferData> OfferDatas => [.. Offers.Select(offer => offer.Copy())];
    public IReadOnlyList<string> OfferIds => field ??= [.. Offers.Select(offer => offer.UniqueIdWithFallback)];
}
