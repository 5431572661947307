/*
 * Shows the player how an attempt to join a guild went, and asks before a switch of guilds. The
 * Report methods without a result open a dialog and don't make the caller wait, while
 * ConfirmSwitch, ReportRequestSent and Welcome end after the dialog's answer. Errors and the
 * welcome first wait for EndOfBattle. ShowAsking returns a handle, which the caller must dispose
 * to close the loading dialog.
 */
using Game.Cloud;
using Game.Identity;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Guilds.Joining;

sealed class GuildJoinDialogs(Lazy<IGuildScreenUIController> screens, ILocalArenaPlayerProvider arenaPlayers, IGuildBackendServices guilds) : IGuildJoinDialogs
{
    public void ReportWait(long seconds) => GuildDialogHelper.GuildIntervalConditionNotMetDialog(seconds, isCreate: false);
    public void ReportLocked(string lockedText) => GuildDialogHelper.GuildLockedErrorDialog(lockedText);
    public void ReportFull() => GuildDialogHelper.GuildFullErrorDialog();
    public void ReportTooWeak(int requiredPower, int playerPower) => GuildDialogHelper.GuildPowerRequirementNotMetDialog(requiredPower, playerPower);
    public void ReportNotConnected() => CharacterAlertDialog.LoadNotConnectedDialog();
    public void ReportError(ErrorData error) => Refuse(error).Forget();

    public async Task<bool> ConfirmSwitch(string guildName, bool isRequest)
    {
        // Has to be known before the dialog is made, since the dialog takes it as an argument.
        var isLastMember = await IsLastMember();
        return await (isRequest ? GuildDialogHelper.GuildSwitchRequestConfirmationDialog(guildName, isLastMember)
            : GuildDialogHelper.GuildSwitchConfirmationDialog(guildName, isLastMember)).Answer();
    }

    public IDisposable ShowAsking()
        => new Shown(CharacterAlertDialog.LoadLoadingDialog("Guilds.JoinRequestTitle".Translate(), "Guilds.JoinRequestMessage".Translate()));

    public Task ReportRequestSent() => GuildDialogHelper.GuildJoinRequestSentDialog().Answer();

    public async Task Welcome(string guildName)
    {
        await CharacterAlertDialog.EndOfBattle();
        await GuildDialogHelper.GuildJoinedDialog(guildName).Answer();
        // Not awaited, so Welcome can end before the guild screen is open.
        screens.Value.ShowGuildScreen(UIControllerShowMode.Show, handleMainTabBar: true).Forget();
    }

    static async Task Refuse(ErrorData error)
    {
        await CharacterAlertDialog.EndOfBattle();
        GuildDialogHelper.GuildJoinErrorDialog(error);
    }

    /// True if the player is the only member of the guild. Asks the server, since another player may have joined meanwhile.
    async Task<bool> IsLastMember()
    {
        // No guild, or a local count other than 1, gives false without a request.
        if (arenaPlayers.LocalArenaPlayer is not { guildItemData.memberCount: 1 } player) return false;
        await player.UpdateGuildData(guilds);
        // Reads the guild again after the update: if a second player has joined, the count is 2
        // and the result is false.
        return player.guildItemData?.memberCount == 1;
    }

    sealed class Shown(CharacterAlertDialog dialog) : IDisposable
    {
        public void Dispose() => dialog.CloseIfShowing();
    }
}
