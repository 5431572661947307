/*
 * Switches a development panel on or off, depending on whether one of its named scenes is found,
 * and reports results of its actions as short alerts. The check is applied only when
 * ActivateIfNeeded is called, and subclasses can replace it.
 */
using Engine;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Spare;

/// The base class for development tools, which are only active in certain scenes.
public class InternalBasePanel : Component
{
    [Inject] readonly Scenes scenes = null!;

    public IReadOnlyList<string> sceneNames { get; init; } = [];

    public void ActivateIfNeeded() => Object.SetActive(ShouldActivate());
    public void ShowSuccessfulAction(ISceneElement button) => QuickAlertDialog.LoadQuickAlert("Done", SKColors.Lime, button);
    public void ShowFailedAction(ISceneElement button) => QuickAlertDialog.LoadQuickAlert("Failed", SKColors.Red, button);

    /// <summary>
    /// One match is enough. With the default empty list this is false, which hides the panel.
    /// </summary>
    protected virtual bool ShouldActivate() => sceneNames.Any(name => scenes.Find(name) is not null);
}
