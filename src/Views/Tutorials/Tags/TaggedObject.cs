using Engine;
using Engine.Input;
using Game.Artifacts.Picking;
using Game.Characters;
using Game.Heroes.Lists;
using Game.Widgets.Maps;
using Infrastructure.Signals;

namespace Game.Tutorials.Tags;

/// An object of a scene that a tutorial can highlight, point at, or wait for until the player clicks it.
sealed class TaggedObject(SceneObject tagged) : ITaggedObject, ISceneElement
{
    const double LongestJourney = 5;
    const float LightAround = 34;

    readonly Button? button = tagged.Get<Button>() ?? tagged.GetAll<Button>(includeInactive: true).FirstOrDefault();
    readonly Toggle? toggle = tagged.Get<Toggle>();

    public event Action? Clicked { add => button?.Clicked += value; remove => button?.Clicked -= value; }
    public event Action<bool>? Turned { add => toggle?.Changed += value; remove => toggle?.Changed -= value; }

    public SceneObject Object => tagged;
    public bool IsAlive => tagged.IsAlive;
    public bool IsSwitchedOn => tagged.ActiveSelf;
    public bool IsButton => button is not null;
    public bool IsBackButton => button?.Shortcut == Key.Escape;
    public bool IsToggle => toggle is not null;

    /// True if the object is visible and its button is enabled.
    public bool CanBeTouched => tagged.IsActive && button?.Interactable != false;

    public void Turn(bool isOn) => toggle?.IsChosen = isOn;

    public void Click() => button?.Click();

    public void ScrollTo(float position)
    {
        if (tagged.Get<Scroll>() is { } scroll) scroll.Normalized = scroll.Normalized with { Y = position };
    }

    /// Scrolls the list that contains the tutorial's highlighted object, until the object and the light around it are completely visible.
    public void ScrollIntoView()
    {
        if (tagged.Parent?.GetInParents<Scroll>() is not { IsVertical: true, Object: { Parent: { } view } list } scroll) return;
        var ((low, high), (bottom, top), (listBottom, listTop)) = (this.Bounds, view.Bounds, list.Bounds);
        var (room, hidden) = (top.Y - bottom.Y - (high.Y - low.Y), listTop.Y - listBottom.Y - (top.Y - bottom.Y));
        if (room < 0 || hidden <= 0) return;
        var margin = Math.Min(LightAround, room / 2);
        var missing = Math.Min(0, low.Y - margin - bottom.Y) + Math.Max(0, high.Y + margin - top.Y);
        var place = Math.Clamp(scroll.Normalized.Y + missing / hidden, 0, 1);
        if (place != scroll.Normalized.Y) scroll.Normalized = scroll.Normalized with { Y = place };
    }

    /// Moves the map to the object and waits for that. Returns immediately if there is no map, and after a limited time if the map is moved elsewhere.
    public async Task Focus(CancellationToken token)
    {
        if (tagged.Scene?.Services?.TryGet<IProjectContextSignalBus>() is not { } signals || !signals.IsSubscribed<FocusPinchableScrollRectSignal>()) return;
        var hasArrived = false;
        using var subscriptionSet = new SubscriptionSet();
        subscriptionSet.To<FocusPinchableScrollRectCompletedSignal>(signals, signal => hasArrived |= signal.target == this);
        signals.Fire(new FocusPinchableScrollRectSignal(this));
        await tagged.Scene.Loop.Until(() => hasArrived, LongestJourney, token);
    }

    public ITaggedObject? FindHeroCell(int characterId)
        => tagged.GetAll<AllHeroesCell>(includeInactive: false).FirstOrDefault(cell => cell.Character?.BaseId == characterId).AsTagged();
    public ITaggedObject? FindArtifactCell() => tagged.GetAll<ArtifactPickerItemView>(includeInactive: false).FirstOrDefault().AsTagged();

    public void AddTag(string tagId) => tagged.Tagged(tagId);
}
