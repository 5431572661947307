/*
 * Builds the dialogs for promoting, demoting, accepting and inviting guild members. Questions come
 * from LoadDialog with an accept and a cancel button, results from LoadOkDialog, and failures are
 * chosen by error code. Each method returns its dialog, so the caller can react to the answer.
 * Member names enter the texts through Named or Markup.Literal.
 */
using Engine.Typography;
using Game.Cloud;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Guilds.GuildRequestErrorCodes;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Guilds;

/// The part of GuildDialogHelper with the dialogs about single guild members.
public static partial class GuildDialogHelper
{
    const string Cancel = "Cancel";

    public static CharacterAlertDialog GuildPromoteConfirmationDialog(bool isMakeLeader, string memberName)
    {
        // The same text is the title and the caption of the accept button, so the button names the
        // action it confirms.
        var title = PromoteTitle(isMakeLeader);
        return LoadDialog((isMakeLeader ? "Guilds.MakeLeaderConfirm" : "Guilds.PromoteConfirm").Translate(Named(memberName)),
            title, title, Cancel, DialogSentiment.Positive).RequireClick();
    }

    /// <summary>
    /// Pass the same isMakeLeader as for the question, or title and message will speak of the other
    /// action.
    /// </summary>
    public static CharacterAlertDialog GuildPromoteSuccessDialog(bool isMakeLeader, string memberName)
        => LoadOkDialog((isMakeLeader ? "Guilds.MakeLeaderSuccess" : "Guilds.PromoteSuccess").Translate(Named(memberName)), PromoteTitle(isMakeLeader));

    public static CharacterAlertDialog GuildDemoteConfirmationDialog(string memberName)
        => LoadDialog("Guilds.DemoteConfirm".Translate(Named(memberName)), "Guilds.Demote".Translate(),
            "Guilds.Demote".Translate(), Cancel, DialogSentiment.Negative);

    public static CharacterAlertDialog GuildDemoteSuccessDialog(string memberName)
        => LoadOkDialog("Guilds.PlayerDemoted".Translate(Named(memberName)), "Guilds.Demote".Translate());

    /// <summary>
    /// The three listed codes are shown under the title of the action that failed. Other codes,
    /// including 0 for a missing response, lead to the general dialog, which doesn't use
    /// actionTitle.
    /// </summary>
    public static CharacterAlertDialog GuildMemberRoleActionErrorDialog(ErrorData errorData, string actionTitle)
        => errorData.code is PermissionDenied or NotAMember or InvalidRankChange
            ? LoadErrorDialog("Guilds.GenericErrorMessage".Translate(), actionTitle)
            : LoadSomethingWentWrongDialog();

    /// <summary>
    /// Only the two causes that the player can be told about get their own text; the rest share the
    /// general dialog.
    /// </summary>
    public static CharacterAlertDialog GuildAcceptJoinRequestErrorDialog(ErrorData errorData) => errorData.code switch
    {
        AlreadyInGuild => LoadErrorDialog("Guilds.AcceptJoinRequestErrorAlreadyInGuild".Translate(), "Guilds.AcceptRequest".Translate()),
        GuildIsFull => LoadErrorDialog("Guilds.AcceptJoinRequestErrorGuildFull".Translate(), "Guilds.AcceptRequest".Translate()),
        _ => LoadSomethingWentWrongDialog(),
    };

    /// <summary>
    /// This message comes from a method and not from a key with a placeholder, so the name is
    /// wrapped here instead of in Named.
    /// </summary>
    public static CharacterAlertDialog GuildInviteConfirmationDialog(string playerName)
        => LoadDialog(GameConsts.Guilds.Invite.InviteConfirmMessage(Markup.Literal(playerName)), "Guilds.InviteConfirmTitle".Translate(),
            "Guilds.InviteToGuild".Translate(), Cancel, DialogSentiment.Positive);

    public static CharacterAlertDialog GuildInviteSentDialog() => LoadOkDialog("Guilds.InviteSentMessage".Translate(), "Guilds.InviteConfirmTitle".Translate());

    /// <summary>
    /// The code selects only the message; the title is the same for all failures. Unlike in the two
    /// error dialogs above, a missing response has its own text here.
    /// </summary>
    public static CharacterAlertDialog GuildInviteErrorDialog(ErrorData errorData) => LoadErrorDialog(errorData.code switch
    {
        0 => "General.CheckConnection".Translate(),
        InviteAlreadySent => "Guilds.InviteErrorAlreadySent".Translate(),
        GuildIsFull => "Guilds.JoinErrorGuildFull".Translate(),
        TargetAlreadyInGuild => "Guilds.InviteErrorAlreadyInGuild".Translate(),
        _ => "Guilds.GenericErrorMessage".Translate(),
    }, "Guilds.InviteConfirmTitle".Translate());

    static string PromoteTitle(bool isMakeLeader) => (isMakeLeader ? "Guilds.MakeLeader" : "Guilds.Promote").Translate();
    /// <summary>
    /// The key has to match the placeholder in the translated texts. Markup.Literal is there so
    /// that a name is shown as typed and not read as formatting.
    /// </summary>
    static PlaceholderValue Named(string memberName) => ("memberName", Markup.Literal(memberName));
}
