/*
 * Builds the dialogs and texts for creating, joining, switching and leaving guilds. Most methods
 * translate their texts, pick a kind of dialog from CharacterAlertDialog and return it.
 * GuildCreateEditDialog differs in that it opens in a loading state: its caller later puts in
 * GuildCreatedMessage or the text from GuildCreateEditErrorMessage and unlocks the button, or
 * closes it.
 */
using Engine;
using Engine.Typography;
using Game.Cloud;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Guilds.GuildRequestErrorCodes;
using static Game.Screens.Dialogs.CharacterAlertDialog;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Guilds;

/// Messages and questions about guilds. The caller handles the answers.
public static partial class GuildDialogHelper
{
    /// <summary>
    /// Only a text, because it replaces the message in the progress dialog that is already open.
    /// </summary>
    public static string GuildCreatedMessage => "Guilds.CreateGuildSuccessMessage".Translate();

    /// <summary>
    /// Translated on each access and not stored, so it follows a change of language.
    /// </summary>
    static string JoinTitle => "Guilds.JoinGuild".Translate();

    /// <summary>
    /// Takes the remaining time in seconds. The flag selects message and title together, so that
    /// both speak of either creating or joining.
    /// </summary>
    public static CharacterAlertDialog GuildIntervalConditionNotMetDialog(long secondsUntilPossible, bool isCreate) => LoadErrorDialog(
        (isCreate ? "Guilds.JoinIntervalConditionNotMetCreate" : "Guilds.JoinIntervalConditionNotMetJoin")
            .Translate(("timeRemaining", TimeFormatter.FormatGuildIntervalTimer(secondsUntilPossible))),
        (isCreate ? "Guilds.CreateGuild" : "Guilds.JoinGuild").Translate());

    public static CharacterAlertDialog GuildMissingNameErrorDialog() => LoadErrorDialog("Guilds.GuildNameRequired".Translate(), "General.Warning".Translate());

    /// Creates the dialog that tells the player that his guild is being created or changed. It can't be closed until the caller has ended the loading state
    /// of its button.
    public static CharacterAlertDialog GuildCreateEditDialog(bool isEdit, SceneObject? content = null)
    {
        // The caption for going to the guild suits only success; GuildCreateEdit replaces it when
        // the request fails. The content is optional: creating a guild passes a banner, editing
        // passes none.
        var dialog = LoadDialog((isEdit ? "Guilds.EditGuildInProgressMessage" : "Guilds.CreateGuildInProgressMessage").Translate(),
            (isEdit ? "Guilds.EditGuild" : "Guilds.CreateGuild").Translate(), "Guilds.GoToGuild".Translate(), "Cancel", DialogSentiment.Positive, content);
        (dialog.AcceptButton.Interactable, dialog.AcceptButton.IsLoading) = (false, true);
        // With dismissal disabled and the reject button hidden, the player can't leave while the
        // request is running and its outcome is unknown.
        dialog.DisableDismissAndClose();
        dialog.RejectButton.Object.SetActive(false);
        return dialog;
    }

    /// The text for an error when a guild is created or edited. Code 0 means that the server didn't respond.
    public static string GuildCreateEditErrorMessage(ErrorData errorData) => errorData.code switch
    {
        0 => "General.CheckConnection".Translate(),
        InvalidParam => "Guilds.GuildTagInvalidTooltip".Translate(),
        NameAlreadyExist => "Guilds.GuildNameAlreadyExists".Translate(),
        NameIsOffensive => "Guilds.GuildNameOffensive".Translate(),
        TagIsOffensive => "Guilds.GuildTagOffensiveTooltip".Translate(),
        AlreadyInGuild => "Guilds.JoinErrorAlreadyInGuild".Translate(),
        _ => "Guilds.GenericErrorMessage".Translate(),
    };

    public static CharacterAlertDialog GuildJoinedDialog(string displayName)
    {
        var dialog = LoadDialog("Guilds.WelcomeMessage".Translate(Guild(displayName)),
            JoinTitle, "Guilds.GoToGuild".Translate(), sentiment: DialogSentiment.Positive);
        // Dismissal is disabled so that the player goes on through the button and the caller gets
        // its answer.
        dialog.DisableDismissAndClose();
        return dialog;
    }

    /// <summary>
    /// A missing response has no text of its own here and ends in the general dialog, like unknown
    /// codes.
    /// </summary>
    public static CharacterAlertDialog GuildJoinErrorDialog(ErrorData errorData) => errorData.code switch
    {
        AlreadyInGuild => LoadErrorDialog("Guilds.JoinErrorAlreadyInGuild".Translate(), JoinTitle),
        RequirementsNotMet => LoadErrorDialog("Guilds.JoinErrorRequirementsNotMet".Translate(), JoinTitle),
        GuildIsFull => GuildFullErrorDialog(),
        _ => LoadSomethingWentWrongDialog(),
    };

    /// <summary>
    /// The text is shown as it is, so the caller has to translate it.
    /// </summary>
    public static CharacterAlertDialog GuildLockedErrorDialog(string lockedText) => LoadErrorDialog(lockedText, JoinTitle);
    public static CharacterAlertDialog GuildFullErrorDialog() => LoadErrorDialog("Guilds.JoinErrorGuildFull".Translate(), JoinTitle);

    /// <summary>
    /// The requirement may be shortened, but the player's power is written in full. A narrow miss,
    /// such as 19990 against 20000, thus remains visible.
    /// </summary>
    public static CharacterAlertDialog GuildPowerRequirementNotMetDialog(int requiredPower, int playerPower) => LoadErrorDialog(
        $"{"Guilds.JoinErrorPowerNotMet".Translate(("requiredPower", requiredPower.ToGameString(From10K)))}\n\n"
            + $"{"PlayerProfile.Power".Translate().With(':')} {playerPower.InFull()}",
        JoinTitle);

    public static CharacterAlertDialog GuildJoinRequestSentDialog()
        => LoadDialog("Guilds.JoinRequestSentMessage".Translate(), JoinTitle, sentiment: DialogSentiment.Positive);

    /// <summary>
    /// Leaving the old guild is part of switching. If the player is its last member, pass
    /// isLastMember so that the message also warns of its deletion; by default there is no warning.
    /// </summary>
    public static CharacterAlertDialog GuildSwitchConfirmationDialog(string targetGuildName, bool isLastMember = false) => LoadDialog(
        "Guilds.SwitchGuildConfirmationMessage".Translate(Guild(targetGuildName)) + LastMemberWarning(isLastMember), "Guilds.SwitchGuildTitle".Translate(),
        "Guilds.SwitchGuildConfirm".Translate(), "Cancel", DialogSentiment.Negative);

    /// <summary>
    /// The counterpart for guilds that must be asked first: the accept button sends a request
    /// instead of switching at once, hence its other caption and the positive tone.
    /// </summary>
    public static CharacterAlertDialog GuildSwitchRequestConfirmationDialog(string targetGuildName, bool isLastMember = false) => LoadDialog(
        "Guilds.SwitchGuildRequestConfirmationMessage".Translate(Guild(targetGuildName)) + LastMemberWarning(isLastMember),
        "Guilds.SwitchGuildTitle".Translate(), "Guilds.AskToJoin".Translate(), "Cancel", DialogSentiment.Positive);

    public static CharacterAlertDialog GuildLeaderInactiveDialog() => LoadDialog(
        "Guilds.InactiveLeaderMessage".Translate(), "Guilds.InactiveLeaderTitle".Translate(),
        "Guilds.SearchGuild".Translate(), "Cancel", DialogSentiment.Negative);

    public static CharacterAlertDialog GuildRemovedDialog() => LoadErrorDialog("Guilds.Removed".Translate(), "LiveEvents.Guild.Tab.Guild".Translate());

    public static CharacterAlertDialog GuildLeaveConfirmationDialog(GuildItemData guildItemData, int guildJoinIntervalHours)
    {
        // Lines that don't apply are null. One member means that the player is the last one, and
        // zero hours means that there is no wait before joining again.
        string?[] lines =
        [
            "Guilds.LeaveConfirmationTitle".Translate(),
            guildItemData.memberCount == 1 ? "Guilds.LeaveGuildDeleteNoMembers".Translate() : null,
            guildJoinIntervalHours > 0 ? "Guilds.LeaveGuildJoinHours".Translate(("guildJoinIntervalHours", guildJoinIntervalHours)) : null,
        ];
        // OfType drops the nulls, which Join would otherwise turn into empty paragraphs. With 5
        // members and 24 hours, two paragraphs remain: the question and the wait.
        return LoadDialog(string.Join("\n\n", lines.OfType<string>()), "Guilds.LeaveGuild".Translate(),
            "Guilds.LeaveGuild".Translate(), "Guilds.StayInGuild".Translate(),
            DialogSentiment.Negative);
    }

    /// A note that the guild will be deleted if its last member leaves. Otherwise empty.
    static string LastMemberWarning(bool isLastMember) => isLastMember ? $"\n\n{"Guilds.LeaveGuildDeleteNoMembers".Translate()}" : "";

    /// <summary>
    /// Wraps a guild's name like Named does for members. The texts must use the placeholder
    /// guildName.
    /// </summary>
    static PlaceholderValue Guild(string name) => ("guildName", Markup.Literal(name));
}
