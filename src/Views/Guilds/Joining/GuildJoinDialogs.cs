using Engine;
using Game.Cloud;
using Game.Identity;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shell;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Guilds.Joining;

sealed class GuildJoinDialogs(
    Lazy<IGuildScreenUIController> screens, ILocalArenaPlayerProvider online, IGuildBackendServices guilds, Scenes scenes, FrameLoop loop) : IGuildJoinDialogs
{
    public void TellWait(long seconds) => GuildDialogHelper.GuildIntervalConditionNotMetDialog(seconds, isCreate: false);
    public void TellLocked(string lockedText) => GuildDialogHelper.GuildLockedErrorDialog(lockedText);
    public void TellFull() => GuildDialogHelper.GuildFullErrorDialog();
    public void TellTooWeak(int requiredPower, int playerPower) => GuildDialogHelper.GuildPowerRequirementNotMetDialog(requiredPower, playerPower);
    public void TellNotConnected() => CharacterAlertDialog.LoadNotConnectedDialog();
    public void TellError(ErrorData error) => GuildDialogHelper.GuildJoinErrorDialog(error);

    public async Task<bool> ConfirmSwitch(string guildName, bool isRequest)
    {
        var isLastMember = await IsLastMember();
        return await (isRequest ? GuildDialogHelper.GuildSwitchRequestConfirmationDialog(guildName, isLastMember)
            : GuildDialogHelper.GuildSwitchConfirmationDialog(guildName, isLastMember)).Answer();
    }

    public IDisposable ShowAsking() => new Shown(CharacterAlertDialog.LoadLoadingDialog("Guilds.JoinRequestTitle".Translate(), "Guilds.JoinRequestMessage".Translate()));

    public Task TellRequestSent() => GuildDialogHelper.GuildJoinRequestSentDialog().Answer();

    /// Whoever has gone to battle before the server answered fights it to the end first.
    public async Task Welcome(string guildName)
    {
        await loop.Until(() => scenes.Find(IGameSceneManager.BATTLE_SCENE) is null);
        await GuildDialogHelper.GuildJoinedDialog(guildName).Answer();
        screens.Value.ShowGuildScreen(UIControllerShowMode.Show, handleMainTabBar: true).Forget();
    }

    /// Somebody may have joined since the last look.
    async Task<bool> IsLastMember()
    {
        if (online.LocalArenaPlayer is not { guildItemData.memberCount: 1 } player) return false;
        await player.UpdateGuildData(guilds);
        return player.guildItemData?.memberCount == 1;
    }

    sealed class Shown(CharacterAlertDialog dialog) : IDisposable
    {
        public void Dispose() => dialog.CloseIfShowing();
    }
}
