/*
 * Creates a guild or saves changes to one. LoadState fills the form and shows the button for one
 * of the two tasks; both buttons go through Submit, which checks the input, and SendOnce, which
 * marks the request as running. Create and Edit then open a progress dialog, await the guild
 * service and either complete the dialog, close it or leave the outcome to ShowError. What is sent
 * is the form's draft.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Cloud;
using Game.Guilds.Banners;
using Game.Guilds.Joining;
using Game.Identity;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.Editing;

/// The screen for creating a guild or editing the player's own one.
public sealed class GuildCreateEdit : PresentableScreen, IUIControllerViewVoidPayload
{
    const float ClothWidth = 130;

    [Inject] readonly PlayerGuildService guildService = null!;
    [Inject] readonly IGuildChangeIntervalChecker interval = null!;
    [Inject] readonly IGuildScreenUIController guildScreen = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    bool isBusy;

    public required ArchedLabel titleText { get; init; }
    public required GuildInfoForm guildInfoForm { get; init; }
    public required GuildEditBannerDialog editBannerDialog { get; init; }
    public required ActionButton editBannerButton { get; init; }
    public required ActionButton createGuildButton { get; init; }
    public required ActionButton editGuildButton { get; init; }

    public override bool IsFullScreen => false;

    /// <summary>
    /// Read anew on each use, because InitWithGuildData replaces the draft object.
    /// </summary>
    GuildItemData Guild => guildInfoForm.GuildData;

    /// Sets the guild to edit. If it has no id, a new guild is created.
    public override void LoadState(object state)
    {
        // The state must be a GuildItemData; the cast throws for an object of another type.
        var guild = (GuildItemData)state;
        guildInfoForm.InitWithGuildData(guild);
        var isNew = string.IsNullOrEmpty(guild.guildId);
        createGuildButton.Object.SetActive(isNew);
        editGuildButton.Object.SetActive(!isNew);
        titleText.Text = (isNew ? "Guilds.CreateGuild" : "Guilds.EditGuild").Translate();
    }

    protected override void OnCreate()
    {
        // The banner is looked up at the click, so the dialog starts from the latest design. It
        // reads the banner's fields at once and therefore needs one to be present.
        editBannerButton.Clicked += () => editBannerDialog.InitAndDisplay(Guild.banner!, guildInfoForm.ChangeBanner);
        createGuildButton.Clicked += () => Submit(Create);
        editGuildButton.Clicked += () => Submit(Edit);
    }

    /// Checks the guild's name and tag in the form and sends it to the server. Further clicks are ignored meanwhile.
    void Submit(Func<Task> send)
    {
        // This comes before the trimming, so that a click during a request doesn't alter the draft
        // being sent.
        if (isBusy) return;
        // A name of only spaces becomes empty here and is reported as missing below. A null name
        // stays null and is treated alike.
        Guild.displayName = Guild.displayName?.Trim();
        // The form is submittable when it has a name and a tag of valid length. Once a missing
        // name is ruled out, the tag is the cause that remains.
        if (guildInfoForm.IsSubmittable) Loop.Begin(() => SendOnce(send)).Forget();
        else if (string.IsNullOrEmpty(Guild.displayName)) GuildDialogHelper.GuildMissingNameErrorDialog();
        else guildInfoForm.ShowInvalidTagTooltip();
    }

    async Task SendOnce(Func<Task> send)
    {
        // The flag is cleared in a finally block, because a request that throws would otherwise
        // block both buttons from then on.
        isBusy = true;
        try { await send(); }
        finally { isBusy = false; }
    }

    async Task Create()
    {
        // The wait is in seconds. Zero or less lets the creation go on.
        if (interval.SecondsUntilGuildJoinAllowed() is >= 1 and var wait)
        {
            GuildDialogHelper.GuildIntervalConditionNotMetDialog(wait, isCreate: true);
            return;
        }
        if (!guildService.CanPay)
        {
            CharacterAlertDialog.LoadDiamondsNeededDialog(PlayerGuildService.FoundingPrice);
            return;
        }
        // The cloth is put into the progress dialog as its content. It stays rolled up while the
        // server works and unrolls on success.
        var cloth = new SceneObject("Cloth").Center(ClothWidth, ClothWidth * 1.4f);
        var banner = cloth.GuildBanner(ClothWidth);
        var progress = GuildDialogHelper.GuildCreateEditDialog(isEdit: false, cloth);
        banner.DisplayBanner(Guild.banner);
        banner.Roll();
        var answer = await guildService.Create(Guild);
        if (!answer.IsOk)
        {
            ShowError(progress, answer.Error);
            return;
        }
        // The cached arena player may still be without a guild, so it is refreshed before the
        // dialog lets the player go on to the members tab. Without a local arena player this is
        // skipped.
        if (arenaPlayers.LocalArenaPlayer is { HasGuild: false }) await arenaPlayers.RefreshCurrentPlayer();
        Finish(progress, GuildDialogHelper.GuildCreatedMessage);
        banner.Unroll();
        // Attached only after success, so closing a dialog that shows an error leaves this screen
        // open for another try.
        progress.OnScreenStopEvent += () =>
        {
            guildScreen.ShowMembersTab(UIControllerShowMode.Show, handleMainTabBar: false).Forget();
            CloseIfShowing();
        };
    }

    async Task Edit()
    {
        var progress = GuildDialogHelper.GuildCreateEditDialog(isEdit: true);
        var answer = await guildService.Update(Guild);
        if (!answer.IsOk)
        {
            ShowError(progress, answer.Error);
            return;
        }
        // A successful edit needs no message: the dialog and the screen both close.
        progress.CloseIfShowing();
        CloseIfShowing();
    }

    /// Shows why a guild can't be created or edited. Errors about the guild's tag are shown beside its field.
    void ShowError(CharacterAlertDialog progress, ErrorData error)
    {
        // Errors that don't concern the tag stay in the progress dialog, which turns into an error
        // message.
        if (error.code is not (GuildRequestErrorCodes.TagIsOffensive or GuildRequestErrorCodes.InvalidParam))
        {
            progress.AcceptButton.Text = "General.Ok".Translate();        // the button would otherwise lead to the guild
            // Hides the content, such as the rolled banner, which has no place in an error
            // message.
            progress.ObjectContentContainer.SetActive(false);
            Finish(progress, GuildDialogHelper.GuildCreateEditErrorMessage(error));
            return;
        }
        progress.CloseIfShowing();
        if (error.code == GuildRequestErrorCodes.TagIsOffensive) guildInfoForm.ShowOffensiveTagTooltip();
        else guildInfoForm.ShowInvalidTagTooltip();
    }

    static void Finish(CharacterAlertDialog progress, string text)
    {
        // The progress dialog starts with its button loading and disabled, so success and failure
        // alike must pass through here unless the dialog is closed instead.
        progress.DialogText.RichText = text;
        (progress.AcceptButton.IsLoading, progress.AcceptButton.Interactable) = (false, true);
    }
}
