/*
 * Supplies the sample scenes of live events: both lists, the tabs of the event pages, the rules of
 * events that aren't running, the sale of a booster and the shop for coins. Prepare brings the
 * game to a day with events and gives them progress. Page builds a sample that opens an event's
 * page and then chooses a tab, and Advice uses it with a changed copy of a running event.
 */
using Game.Kit;
using Game.LiveEvents;
using Game.LiveEvents.Booster;
using Game.LiveEvents.Deck;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.Info;
using Game.LiveEvents.List;
using Game.LiveEvents.Online;
using Game.LiveEvents.Panel;
using Game.Missions;
using Game.Screens.Controllers;
using Game.StaticData;
using Infrastructure.Clocks;
using MemoryPack;
using Tests.Screens;
using static Game.Missions.MissionType;

namespace Tests.LiveEvents;

public sealed class LiveEventsSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(LiveEventsScene.Name, _ => new LiveEventScreenPayload(SideQuestType.Event)),
        new(LiveEventsScene.Name, _ => new LiveEventScreenPayload(SideQuestType.Tournament)) { Name = "LiveEventsScene-Tournaments" },
        Page(UpgradeArtitactEventAndPeriodic, 0), Page(UpgradeArtitactEventAndPeriodic, 1),
        Page(DragonSummonTournament, 0), Page(DragonSummonTournament, 1), Page(DragonSummonTournament, 2),
        Page(TrainHeroesEvent, 0), Page(TrainHeroesEvent, 1), Page(TrainHeroesEvent, 2),
        Page(ArtifactsAndSummonDeck, 0), Page(ArtifactsAndSummonDeck, 1), Page(ArtifactsAndSummonDeck, 3),
        Advice(RecruitHeroesTournament, SideQuestType.Tournament), Advice(ArenaTakedownTournament, SideQuestType.Tournament), Advice(SignInEvent, SideQuestType.Event),
        new(EventBoosterBuyDialogScene.Name) { Opening = game => game.Open(() => game.Kingdom.Get<IUIController<LiveEvent>>().Show(game.RunningAgain(DragonSummonTournament))) },
        new(DeckShopDialogScene.Name),
    ];

    protected internal override void Prepare(PlayedGame game)
    {
        game.GoToTheFair();
        // Earn needs a live event of the type, so the clock has to be moved first. The deck's
        // points also come before its cards, since turning a card costs coins.
        foreach (var (missionType, points) in new[] { (UpgradeArtitactEventAndPeriodic, 400), (TrainHeroesEvent, 260), (DragonSummonTournament, 90), (ArtifactsAndSummonDeck, 730) }) game.Earn(missionType, points);
        foreach (var card in (int[])[2, 9, 17]) game.Host.Services.Get<IDeckCardRewardManager>().TryFlipCard(game.Running(ArtifactsAndSummonDeck).Data, card);
    }

    /// The rules of an event that isn't active on this day.
    static Sample Advice(MissionType kind, SideQuestType type) => Page(kind, type == SideQuestType.Tournament ? 2 : 1, game =>
    {
        // A running event of the same sort lends its dates and progress, so the page has something
        // valid to show.
        var activeEvent = game.RunningAgain(type == SideQuestType.Tournament ? DragonSummonTournament : UpgradeArtitactEventAndPeriodic);
        // Serializing and reading back gives a separate copy. Without it, the new mission type and
        // rules would be written into the running event, and lookups by type would no longer find
        // it.
        var data = MemoryPackSerializer.Deserialize<LiveEventData>(MemoryPackSerializer.Serialize(activeEvent.Data))!;
        (data.missionType, data.pointRules) = (kind, DataLoader.Table<LiveEventScheduleConfig>().Kinds[kind].RulesAt(0));
        return new(data, activeEvent.Progress, game.Host.Services.Get<ITimeProvider>());
    });

    /// <summary>
    /// The event is looked up when the sample opens, not when the list of samples is built, as
    /// there is no game yet. Without a function for the event, the running one of the type is
    /// shown. Type and tab go into the name because the pages share one scene, as in
    /// LiveEventInfo-TrainHeroesEvent-2.
    /// </summary>
    static Sample Page(MissionType missionType, int tab, Func<PlayedGame, LiveEvent>? shown = null) => new(LiveEventInfoDialogScene.Name)
    {
        Name = $"LiveEventInfo-{missionType}-{tab}",
        Opening = game => game.Show(game.Kingdom.Get<LiveEventsPanelViewModel.Factory>().Create(shown?.Invoke(game) ?? game.RunningAgain(missionType))),
        Then = game =>
        {
            // The tabs exist only after the page has opened, so the choice is made here and not in
            // Opening.
            game.Shown<LiveEventInfoDialogView>()!.Object.GetAll<Tabs>(includeInactive: false).Single().Chosen = tab;
            game.Settled();
        },
    };
}
