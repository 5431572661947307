using Game.LiveEvents.GuildEvents;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Infrastructure.Localization;

namespace Game.LiveEvents.Booster;

sealed class EventBoosterBuyDialogUIController(UIControllerInjectedDependencies deps, IGuildEventsManager guildEvents)
    : AbstractUIController<EventBoosterBuyDialogView, LiveEvent>(deps, EventBoosterBuyDialogScene.Name), IRoute<ShowEventBoosterBuyDialogSignal>
{
    /// Opens the dialog that sells the booster of a live event, which unlocks additional rewards. If the event has ended or the player must join a guild
    /// first, shows that instead.
    public Task Open(ShowEventBoosterBuyDialogSignal signal)
    {
        var wanted = signal.LiveEvent;
        if (wanted.IsEnded) CharacterAlertDialog.LoadOkDialog("LiveEvents.Ended".Translate(("prefix", wanted.DisplayName ?? "")));
        else if (guildEvents.ShouldJoinGuild(wanted)) CharacterAlertDialog.LoadOkDialog("LiveEvents.Guild.JoinGuild.Description".Translate());
        else return Show(wanted);
        return Task.CompletedTask;
    }
}
