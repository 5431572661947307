using Game.Battles.Map;
using Game.Campaign;
using Game.Dungeons;
using Game.Missions;
using Game.Missions.Templates;
using Game.Offers;
using Infrastructure.Content;

namespace Game.MiniEvents;

/// The definition of a mini event: an event of a few days with its own quests, a reward for completing all of them, and offers. One that belongs to a season
/// can also have a boss. Progress is saved under the type of its quests.
[Rows("mini-events/events", NameMember = "name")]
public sealed class MiniEventDataObject
{
    public required string Name { get; set; }
    public string TitleLocalizationKey { get; init; } = "";
    public string DescriptionLocalizationKey { get; init; } = "";

    /// The duration of the mini event. If it belongs to a season, it lasts as long as the season plus this number of hours.
    public int DurationHours { get; init; }
    [FileReference("drawings/icons")] public string BubbleIcon { get; init; } = "";

    /// The backdrop of the event's page.
    public BattleScenery Scenery { get; init; } = BattleScenery.Overworld;
    public required string Host { get; init; }

    public MiniEventTriggerCondition TriggerCondition { get; init; }
    public string? StageId { get; init; }
    public int PlayerLevel { get; init; }
    public UnlockItemType UnlockedFeature { get; init; }

    /// The id of the building site for events that are triggered by a building's level.
    public string? StructureInstance { get; init; }
    public int StructureLevel { get; init; }

    /// The mini events that must be over before this event can start.
    public IReadOnlyList<SideQuestType> DependentMiniEventTypes { get; init; } = [];

    /// False if the mini event shows offers from the server instead of those in the property Offers.
    public bool IsLocalOffer { get; init; } = true;
    public IReadOnlyList<OfferData> Offers { get; init; } = [];

    public MissionConfigsDataObject? Missions { get; init; }
    public string AnalyticsEventName { get; init; } = "";

    /// The dungeon of the seasonal boss. Null if the mini event has no boss.
    public RovuvodeType? SeasonalBossType { get; init; }
    public string PlayModePanelSprite { get; init; } = "";

    /// True if the mini event also starts for players who had met its condition before it was added to the game.
    public bool ShouldStartRetroactivelyOnLoad { get; init; }
    public bool ShouldShowAnnouncement { get; init; } = true;

    /// True if actions before the start of the mini event also count for its quests.
    public bool CountsEarlierDeeds { get; init; }

    public SideQuestType Type => Missions?.MissionType ?? default;
    public bool HasSeasonalBoss => SeasonalBossType != null;

    /// Copies of the offers that belong to the mini event, since they become part of the player's saved data.
    public IReadOnlyList<OfferData> OfferDatas => [.. Offers.Select(offer => offer.Copy())];
    public IReadOnlyList<string> OfferIds => field ??= [.. Offers.Select(offer => offer.UniqueIdWithFallback)];
}
