using Engine;
using Engine.Input;
using Game.Shell;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Screens;

/// A button that returns to the kingdom.
public sealed class HomeButton : Component
{
    [Inject] readonly IGameSceneManager gameSceneManager = null!;
    [Inject] readonly Scenes scenes = null!;

    public required Button button { get; init; }

    protected override void OnCreate() => button.Clicked += () => GoHome().Forget();

    /// Called when the home button is clicked. Returns to the kingdom, and then enables the button again, since its screen may stay loaded.
    async Task GoHome()
    {
        button.Interactable = false;
        BugsnagWrapper.Breadcrumb($"Pressed home button: {Object.Name}, active scene: {scenes.Active?.Name}", BreadcrumbType.Manual);
        try { await gameSceneManager.LoadKingdomScene(); }
        finally { button.Interactable = true; }
    }
}
