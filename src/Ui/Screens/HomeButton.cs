using Engine;
using Engine.Input;
using Game.Shell;
using Infrastructure.Diagnostics;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Leads into the kingdom, from wherever it stands.
public sealed class HomeButton : Component
{
    [Inject] readonly IGameSceneManager gameSceneManager = null!;
    [Inject] readonly Scenes scenes = null!;

    public required Button button { get; init; }

    protected override void OnCreate() => button.Clicked += () => GoHome().Forget();

    /// A screen above the kingdom stays loaded, and its button is needed again.
    async Task GoHome()
    {
        button.Interactable = false;
        BugsnagWrapper.Breadcrumb($"Pressed home button: {Object.Name}, active scene: {scenes.Active?.Name}", BreadcrumbType.Manual);
        try { await gameSceneManager.LoadKingdomScene(); }
        finally { button.Interactable = true; }
    }
}
