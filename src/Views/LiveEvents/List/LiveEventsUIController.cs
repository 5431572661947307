using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.LiveEvents.List;

/// Opens the list of events, optionally with one of them.
public sealed class LiveEventsUIController(UIControllerInjectedDependencies deps, ILiveEventsManager liveEvents)
    : AbstractUIController<LiveEventsDialogView, LiveEventScreenPayload>(deps, LiveEventsScene.Name),
        IRoute<LiveEventScreenPayload>, IRoute<ShowLiveEventSignal>
{
    bool isOpening;


    public bool Serves(ShowLiveEventSignal signal) => Find(signal) is not null;
    public Task Open(ShowLiveEventSignal signal)
        => Find(signal) is { } liveEvent ? Open(new LiveEventScreenPayload(liveEvent.Type, liveEvent)) : Task.CompletedTask;

    /// Opens the list of live events. Further requests are ignored until it is open.
    public async Task Open(LiveEventScreenPayload signal)
    {
        if (isOpening) return;
        isOpening = true;
        try { await Show(signal); }
        finally { isOpening = false; }
    }

    LiveEvent? Find(ShowLiveEventSignal signal) => liveEvents.AllLiveEvents.FirstOrDefault(one => one.Id == signal.id);
}
