using Engine;
using Engine.Drawing;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Campaign.Maps;

/// Fades an object in and out with one of the campaign's two maps, the story map or the map of an episode. It becomes visible when the other map has
/// disappeared.
public sealed class MapTransitionController(MapDisplayType displayedOn, Group group) : Component, IUpdate
{
    const float FadeSeconds = .3f;

    [Inject] readonly ISceneContextSignalBus signals = null!;
    [Inject] readonly IStoryMapStateHolder state = null!;

    bool isComing, isLeaving;

    public void Update()
    {
        if (!isComing && !isLeaving) return;
        group.Alpha = Math.Clamp(group.Alpha + (isComing ? 1 : -1) * Loop.UnscaledDelta / FadeSeconds, 0, 1);
        if (isComing && group.Alpha == 1) Snap(isShown: true);
        if (!isLeaving || group.Alpha > 0) return;
        isLeaving = false;
        signals.TryFire(new MapFinishedTransitionOutSignal(displayedOn));
    }

    protected override void OnEnable()
    {
        ListenWhileOn<MapStartTransitionSignal>(
            signal => (isComing, isLeaving, group.BlocksTouches) = (false, signal.outgoingDisplayType == displayedOn, false), signals);
        ListenWhileOn<MapFinishedTransitionOutSignal>(signal => isComing = signal.outgoingDisplayType != displayedOn, signals);
        ListenWhileOn<MapInstantTransitionSignal>(signal => Snap(signal.outgoingDisplayType != displayedOn), signals);
        Snap(state.CurrentDisplayType == displayedOn);
    }

    void Snap(bool isShown) => (isComing, isLeaving, group.Alpha, group.BlocksTouches) = (false, false, isShown ? 1 : 0, isShown);
}
