using Engine;
using Game.Screens.Dialogs;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Spare;

/// A panel for those who build the game, which belongs to some of its scenes.
public class InternalBasePanel : Component
{
    [Inject] readonly Scenes scenes = null!;

    public IReadOnlyList<string> sceneNames { get; init; } = [];

    public void ActivateIfNeeded() => Object.SetActive(ShouldActivate());
    public void ShowSuccessfulAction(ISceneElement button) => QuickAlertDialog.LoadQuickAlert("Done", SKColors.Lime, button);
    public void ShowFailedAction(ISceneElement button) => QuickAlertDialog.LoadQuickAlert("Failed", SKColors.Red, button);

    protected virtual bool ShouldActivate() => sceneNames.Any(name => scenes.Find(name) is not null);
}
