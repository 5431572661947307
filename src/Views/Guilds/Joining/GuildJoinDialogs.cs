using Engine;
using Game.Cloud;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shell;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Guilds.Joining;

sealed class GuildJoinDialogs(Lazy<IGuildScreenUIController> screens, Scenes scenes, FrameLoop loop) : IGuildJoinDialogs
{
    public void TellWait(long seconds) => GuildDialogHelper.GuildIntervalConditionNotMetDialog(seconds, isCreate: false);
    public void TellLocked(string lockedText) => GuildDialogHelper.GuildLockedErrorDialog(lockedText);
    public void TellFull() => GuildDialogHelper.GuildFullErrorDialog();
    public void TellTooWeak(int requiredPower, int playerPower) => GuildDialogHelper.GuildPowerRequirementNotMetDialog(requiredPower, playerPower);
    public void TellNotConnected() => CharacterAlertDialog.LoadNotConnectedDialog();
    public void TellError(ErrorData error) => GuildDialogHelper.GuildJoinErrorDialog(error);

    public Task<bool> ConfirmSwitch(string guildName, bool isRequest) =>
        (isRequest ? GuildDialogHelper.GuildSwitchRequestConfirmationDialog(guildName) : GuildDialogHelper.GuildSwitchConfirmationDialog(guildName)).Answer();

    public IDisposable ShowAsking() => new Shown(CharacterAlertDialog.LoadLoadingDialog("Guilds.JoinRequestTitle".Translate(), "Guilds.JoinRequestMessage".Translate()));

    public Task TellRequestSent() => GuildDialogHelper.GuildJoinRequestSentDialog().Answer();

    /// Whoever has gone to battle before the server answered fights it to the end first.
    public async Task Welcome(string guildName)
    {
        await loop.Until(() => scenes.Find(IGameSceneManager.BATTLE_SCENE) is null);
        await GuildDialogHelper.GuildJoinedDialog(guildName).Answer();
        screens.Value.ShowGuildScreen(UIControllerShowMode.Show, handleMainTabBar: true).Forget();
    }

    sealed class Shown(CharacterAlertDialog dialog) : IDisposable
    {
        public void Dispose() => dialog.CloseIfShowing();
    }
}
