/*
 * Registers the controllers, view models, factories and home screen parts of the live events with
 * the container, which hands them to the classes that ask for them.
 */
using Game.GetMore;
using Game.Home;
using Game.Installers;
using Game.LiveEvents.Boards;
using Game.LiveEvents.Booster;
using Game.LiveEvents.Deck;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.Home;
using Game.LiveEvents.Info;
using Game.LiveEvents.List;
using Game.LiveEvents.Panel;
using Game.LiveEvents.Prizes;
using Infrastructure.Wiring;

namespace Game.LiveEvents;

sealed class LiveEventsScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<LiveEventsUIController>();
        services.BindAll<LiveEventInfoDialogUIController>();
        services.BindAll<EventBoosterBuyDialogUIController>();
        services.BindAll<DeckShopDialogUIController>();
        services.Bind<IGetMoreSource, LiveEventsGetMoreSource>();
        // Both parts are bound to the same interface, so tournaments and events each contribute
        // their own part to the home screen.
        services.Bind<IHomeHudPart, LiveEventsBubbleView.TournamentsPart>();
        services.Bind<IHomeHudPart, LiveEventsBubbleView.EventsPart>();
        services.Bind<LiveEventsBubbleViewModel.Factory>();
        services.Bind<LiveEventsPanelViewModel.Factory>();
        services.Bind<LiveEventsPanelGoButtonHandler>();
        services.Bind<LiveEventsListViewModel>();
        services.Bind<LiveEventInfoDialogViewModel>();
        services.Bind<LiveEventRewardsGridViewModel.Factory>();
        services.Bind<GuildMilestonesGridViewModel.Factory>();
        services.Bind<LiveEventLeaderboardViewModel>();
        services.Bind<GuildContributionLeaderboardViewModel>();
        services.Bind<EventBoosterBuyDialogViewModel>();
        services.Bind<DeckBoardViewModel>();
        // This binding alone is marked Transient. A deck's progress bar belongs to one event, and
        // a list can show several bars at once, so a shared view model would mix up their events.
        services.Bind<DeckCardsSegmentedProgressBarViewModel>().Transient();
        services.Bind<DeckShopDialogViewModel>();
    }
}
