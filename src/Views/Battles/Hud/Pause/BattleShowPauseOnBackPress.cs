using Engine;
using Engine.Input;
using Game.Analytics;
using Game.Saves;
using Game.Screens;
using Game.Screens.Dialogs;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Pause;

/// The key that leads back pauses the battle. From the very first one there is no way back but out of the game.
public sealed class BattleShowPauseOnBackPress : Component
{
    [Inject] readonly BattleInfo battleInfo = null!;
    [Inject] readonly IScreensStackManager screens = null!;
    [Inject] readonly ScreenKeyboardHandler keys = null!;
    [Inject] readonly IAnalyticsManager analyticsManager = null!;
    [Inject] readonly ISaveGameService saveGameService = null!;

    public required PauseBattleContainer pauseBattleContainer { get; init; }
    public required BackButtonListener backButtonListener { get; init; }

    /// What lies over the battle is the stack's to close, and what is said goes on. A dialog that waits in the kingdom, unseen, does not.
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
