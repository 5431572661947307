/*
 * Rebuilds the mini event buttons on the right of the home screen from the manager's active events
 * whenever these change.
 */
using Engine;
using Game.Home;
using Game.Pools;
using Infrastructure.Wiring;

namespace Game.MiniEvents;

/// The buttons of all active mini events. Those that end first come first.
public sealed class MiniEventsBubbleContainerView : Component
{
    const int MaxBubbles = 4;

    [Inject] readonly IMiniEventsManager miniEventsManager = null!;

    TemplateListItemManager<MiniEventBubbleView> Bubbles => field ??= new(new(MiniEventBubbleView.Build), Object, MaxBubbles);

    protected override void OnEnable()
    {
        ListenWhileOn(() => miniEventsManager.OnActiveEventsChanged += SetupBubbles, () => miniEventsManager.OnActiveEventsChanged -= SetupBubbles);
        // The view only listens while it is on, so this catches up with changes made in the
        // meantime.
        SetupBubbles();
    }

    void SetupBubbles()
    {
        Bubbles.DeleteAll();
        // If several active events share a type, only the first in the manager's order gets a
        // button.
        foreach (var one in miniEventsManager.ActiveEventsViewModels.DistinctBy(one => one.Type)) Bubbles.CreateItem().Init(one);
    }

    internal sealed class Part : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Right;
        public int Order => 2;

        public void Build(SceneObject place) => place.Add(new MiniEventsBubbleContainerView());
    }
}
