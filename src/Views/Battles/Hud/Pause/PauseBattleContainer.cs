/*
 * Runs the pause dialog, which stops the battle while it is open and leads to a retreat or to the
 * end of a multi-battle. LoadState takes a State, which sets the texts and what the main button
 * does. OnScreenStart stops both the time scale and the battle clock, and OnScreenStop sets both
 * going again. Confirm either opens a second dialog for the retreat or closes this one and asks
 * the multi-battle manager to stop. PauseBattle acts on the same clock separately, for a minimised
 * window.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Flow;
using Game.Kit;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Stages;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Pause;

/// The pause dialog. The battle and its clock are paused while it is shown. The player can retreat here.
public sealed class PauseBattleContainer : PresentableScreen
{
    [Inject] readonly BattleEngine battleEngine = null!;
    [Inject] readonly BattleInfo battleInfo = null!;
    [Inject] readonly IBattlePreferencesProvider battlePreferencesProvider = null!;
    [Inject] readonly IMultiBattleManager multiBattleManager = null!;
    [Inject] readonly ITimeScaler timeScaler = null!;
    ConfirmAction action;
    bool isAway;

    public enum ConfirmAction { Retreat, StopMultiBattle }

    /// The texts of the pause dialog, as localization keys, and the action of its button.
    public sealed record State(string retreatButtonText, string continueButtonText, string titleText, string? messageText, ConfirmAction action);

    public static State NormalPauseState { get; } = new("Battle.Menu.Retreat", "Battle.Menu.Continue", "Battle.Menu.Pause", null, ConfirmAction.Retreat);

    /// <summary>
    /// The button follows the action and not its text, so the two must be kept in agreement.
    /// </summary>
    public static State MultiBattleStopState { get; } =
        new("Battle.Menu.Stop", "Battle.Menu.Cancel", "Battle.Menu.StopMultiTitle", "Battle.Menu.StopMultiMessage", ConfirmAction.StopMultiBattle);

    /// The speed button. Hidden during tutorials.
    public required BattleSpeedScale speed { get; init; }
    public required SceneObject mainAlertContainer { get; init; }
    public required ActionButton retreatButton { get; init; }
    public required ActionButton continueButton { get; init; }
    public required Button backgroundButton { get; init; }
    public required Button supportButton { get; init; }
    public required ArchedLabel titleText { get; init; }
    public required Label messageText { get; init; }

    /// The sound settings in the pause dialog. Hidden if the dialog shows a message.
    public required SceneObject sounds { get; init; }

    public override bool IsFullScreen => false;

    [Inject]
    public void Construct(ISupportMailSender? supportMail)
    {
        // The sender is optional. Without one the button is hidden.
        supportButton.Object.SetActive(supportMail != null);
        supportButton.Clicked += () => supportMail?.SendSupportEmailRequested("BattleSupportButton",
            "BATTLE", shouldUploadSaveFile: true, battleEngine.GetLog(), battleEngine: battleEngine);
    }

    /// Explains the consequences of a retreat in this mode. Empty if there are no special ones.
    public static string RetreatNoteFor(IStageData? stage) => stage switch
    {
        GuildBossStageData => $"\n\n{"Battle.Menu.RetreatNoteGuildBoss".Translate()}",
        RuzOriBattleStageData or TowersArenaBattleStageData => $"\n\n{"Battle.Menu.RetreatNoteArena".Translate()}",
        TowerAttackStageData => $"\n\n{"Battle.Menu.RetreatNoteRaid".Translate()}",
        _ => "",
    };

    /// Pauses the battle's clock while the window is minimised.
    public void PauseBattle(bool pauseStatus)
    {
        // Ignores a repeated status, so that pauses and resumes made here come in pairs. The calls
        // true, true, false give one Pause and one Resume.
        if (isAway == pauseStatus) return;
        isAway = pauseStatus;
        if (pauseStatus) battleEngine.Clock.Pause();
        else battleEngine.Clock.Resume();
    }

    public override void LoadState(object state)
    {
        // The state has to be a State. An object of another type throws here.
        var shown = (State)state;
        action = shown.action;
        (retreatButton.Text, continueButton.Text) = (shown.retreatButtonText.Translate(), shown.continueButtonText.Translate());
        (titleText.Text, messageText.Text) = (shown.titleText.Translate(), shown.messageText?.Translate() ?? "");
        sounds.SetActive(shown.messageText == null);
    }

    protected override void OnCreate()
    {
        retreatButton.Clicked += Confirm;
        continueButton.Clicked += Close;
        backgroundButton.Clicked += Close;
    }

    protected override void OnScreenStart()
    {
        // AskBeforeRetreat hides this container, so it must be shown again each time the screen
        // opens.
        mainAlertContainer.SetActive(true);
        timeScaler.Set(0);
        battleEngine.Clock.Pause();
    }

    /// Called when the pause menu is closed. Resumes the battle at its speed, or resets the speed if the battle is over.
    protected override void OnScreenStop()
    {
        // The speed button also has to be visible, so a tutorial, which hides it, continues at
        // normal speed.
        var isGoingOn = battleInfo.result == BattleInfoResult.NotSet && speed.Object.IsActive;
        // With a preferred speed of 2, a battle that is still going on returns to 2. It returns to
        // 1 if there is no battle config.
        timeScaler.Set(isGoingOn ? battlePreferencesProvider.GetCurrentBattleConfig()?.preferredAutoBattleSpeed ?? 1 : 1);
        battleEngine.Clock.Resume();
    }

    void Confirm()
    {
        if (action == ConfirmAction.Retreat) AskBeforeRetreat();
        else
        {
            Close();
            multiBattleManager.StopAfterBattle();
        }
    }

    void AskBeforeRetreat()
    {
        // Hides only the box and leaves the screen open, so the battle stays paused behind the
        // confirmation.
        mainAlertContainer.SetActive(false);
        var retreat = "Battle.Menu.Retreat".Translate();
        var note = RetreatNoteFor(battleInfo.StageData);
        // A note for the mode takes precedence, so a paid battle with a note of its own doesn't
        // mention the payment.
        if (note == "" && battleInfo.IsPaid) note = $"\n\n{"Battle.Menu.RetreatNotePaid".Translate()}";
        // This note is added to whichever came before. The first note is set off by two line
        // breaks and a following one by a single break, so a paid battle within a multi-battle
        // shows both as one block.
        if (multiBattleManager is { IsMultiBattleRunning: true, HasStopBeenRequested: false })
            note += $"{(note == "" ? "\n\n" : "\n")}{"Battle.Menu.RetreatNoteMultiBattle".Translate()}";
        var dialog = CharacterAlertDialog.LoadDialog(
            "Battle.Menu.RetreatConfirmText".Translate() + note, retreat.With('?'), retreat,
            "General.Cancel".Translate(), CharacterAlertDialog.DialogSentiment.Negative);
        // Retreat is subscribed before CloseIfShowing and so runs first. OnScreenStop reads the
        // battle's result on closing, and in the other order it would read it before the retreat.
        dialog.onAccept += battleEngine.Retreat;
        dialog.onAccept += CloseIfShowing;
        // Cancelling closes the whole pause screen and doesn't return to its first box, so the
        // battle goes on.
        dialog.onReject += CloseIfShowing;
    }
}
