using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.LiveEvents.List;

/// The way to the events from anywhere, also to one of them by its id.
public sealed class LiveEventsUIController(UIControllerInjectedDependencies deps, ILiveEventsManager liveEvents)
    : AbstractUIController<LiveEventsDialogView, LiveEventScreenPayload>(deps), IRoute<LiveEventScreenPayload>, IRoute<ShowLiveEventSignal>
{
    bool isOpening;

    public override string SceneName => LiveEventsScene.Name;

    public bool Serves(ShowLiveEventSignal signal) => Find(signal) is not null;
    public Task Open(ShowLiveEventSignal signal)
        => Find(signal) is { } liveEvent ? Open(new LiveEventScreenPayload(liveEvent.Type, liveEvent)) : Task.CompletedTask;

    /// Who asks twice is led once.
    public async Task Open(LiveEventScreenPayload signal)
    {
        if (isOpening) return;
        isOpening = true;
        try { await Show(signal); }
        finally { isOpening = false; }
    }

    LiveEvent? Find(ShowLiveEventSignal signal) => liveEvents.AllLiveEvents.FirstOrDefault(one => one.Id == signal.id);
}
