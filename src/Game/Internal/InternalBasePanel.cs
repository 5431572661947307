/*
 * Shows or hides a panel by whether one of its named scenes can be found, and pops a green or red
 * label at a button to tell how an action went. ActivateIfNeeded has to be called for the check to
 * run.
 */
using Engine;
using Game.Widgets.FloatingLabels;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Internal;

/// A panel for those who build the game, which belongs to some of its scenes.
public class InternalBasePanel : Component
{
    Scenes scenes = null!;
    IQuickLabelPopper labels = null!;

    public IReadOnlyList<string> sceneNames { get; init; } = [];

    [Inject]
    void Construct(Scenes scenes, IQuickLabelPopper labels) => (this.scenes, this.labels) = (scenes, labels);

    public void ActivateIfNeeded() => Object.SetActive(ShouldActivate());
    public void ShowSuccessfulAction(IPlaced button) => labels.PopQuickLabel(button, "Done", playSound: false, color: SKColors.Lime);
    public void ShowFailedAction(IPlaced button) => labels.PopQuickLabel(button, "Failed", playSound: false, color: SKColors.Red);

    /// <summary>
    /// One scene found is enough. With no names the result is false and the panel is hidden, unless
    /// a subclass decides otherwise.
    /// </summary>
    protected virtual bool ShouldActivate() => sceneNames.Any(name => scenes.Find(name) is not null);
}
