/*
 * Shows a loading dialog that lasts until the caller disposes the returned object, and an OK
 * dialog for a report that wasn't sent.
 */
using Game.GuildBosses.Services;
using Game.Screens.Dialogs;
using Infrastructure.Localization;

namespace Game.GuildBosses;

sealed class GuildBossResultUploadDialogs : IGuildBossResultUploadDialogs
{
    public IDisposable ShowReporting() => new Waiting(CharacterAlertDialog.LoadLoadingDialog(null, "Loading.ReportingBattle".Translate()));

    public void ReportNotSent() => CharacterAlertDialog.LoadOkDialog("Guilds.ReportingIssueError".Translate(), "Guilds.ReportingIssueTitle".Translate());

    sealed class Waiting(CharacterAlertDialog dialog) : IDisposable
    {
        /// <summary>
        /// Leaves the dialog alone if it is no longer showing.
        /// </summary>
        public void Dispose() => dialog.CloseIfShowing();
    }
}
