/*
 * Shows a still brew, or a wiggling one with the icon of the running summon, by polling Running at
 * most once per LookSeconds of unscaled time; a SummonPrioritizationRefreshedSignal makes the next
 * Update look at once.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Infrastructure.Wiring;

namespace Game.Summons.Houses;

/// The brew above the tavern's door. Brews are the currency for summoning heroes. During a summon event, the event's brew is shown and animated.
public sealed class TavernBrewOverlayView : Component, IUpdate
{
    const double LookSeconds = 1;
    const string HouseBrew = "horn";

    [Inject] readonly ISummonDefinitions definitions = null!;

    double nextCheck;
    int? icon;

    public required Func<SummonInstanceData?> Running { get; init; }
    public required SpriteGraphic Quiet { get; init; }
    public required SpriteGraphic Dancing { get; init; }

    public static TavernBrewOverlayView Build(SceneObject door, Func<SummonInstanceData?> running)
    {
        var place = door.Child("Brew").Bottom(0, 0, y: 74);
        return place.Add(new TavernBrewOverlayView
        {
            Running = running,
            Quiet = place.Icon(HouseBrew, 38),
            Dancing = place.Icon(HouseBrew, 46).Wiggles(angle: 9, pause: 1).Hidden(),
        });
    }

    public void Update()
    {
        if (Loop.UnscaledTime < nextCheck) return;
        nextCheck = Loop.UnscaledTime + LookSeconds;
        // The var pattern also matches null, so next is null when Running returns null. The icon
        // field starts as null too, which fits the state from Build, where Quiet is visible and
        // Dancing hidden; without an event, nothing is touched.
        if (Running()?.Config.iconSpriteIndex is var next && next == icon) return;
        icon = next;
        Quiet.Object.SetActive(next is null);
        if (Dancing.Object.SetActiveState(next is not null)) Dancing.ShowIcon(definitions.SafelyGetIcon(next!.Value));
    }

    protected override void OnEnable() => ListenWhileOn<SummonPrioritizationRefreshedSignal>(() => nextCheck = 0);
}
