using Engine;
using Engine.Input;
using Game.Analytics;
using Game.Saves;
using Game.Screens;
using Game.Screens.Dialogs;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Pause;

/// Pauses the battle if the back key is pressed. In the intro battle, it asks whether to close the game.
public sealed class BattleShowPauseOnBackPress : Component
{
    [Inject] readonly BattleInfo battleInfo = null!;
    [Inject] readonly IScreensStackManager screens = null!;
    [Inject] readonly ScreenKeyboardHandler keys = null!;
    [Inject] readonly IAnalyticsManager analyticsManager = null!;
    [Inject] readonly ISaveGameService saveGameService = null!;

    public required PauseBattleContainer pauseBattleContainer { get; init; }
    public required BackButtonListener backButtonListener { get; init; }

    /// Handles the back key. Returns false if another screen or dialog should handle it.
    public bool OnBackPressed()
    {
        if (screens.TopScreen is { IsFullScreen: false, IsOn: true } || !battleInfo.IsIntroBattle && keys.Find(Key.Enter) is not null) return false;
        if (!battleInfo.IsIntroBattle) pauseBattleContainer.Show(PauseBattleContainer.NormalPauseState);
        else
        {
            saveGameService.Save();
            CharacterAlertDialog.LoadCloseGameDialog(analyticsManager);
        }
        return true;
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => backButtonListener.OnBackPressed += OnBackPressed, () => backButtonListener.OnBackPressed -= OnBackPressed);
    }
}
