/*
 * Fills the popup from the view model that UpdatePayload hands over, which must happen before
 * OnEnable reads it. OnEnable shows title, button and rewards at once and puts a loading text in
 * place, then Write swaps in the real content when it arrives and lays out the dialog again.
 * Clicks on links in that content go to Follow. Closing is passed on to the view model, which
 * decides whether the message is done.
 */
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.StaticData;
using Game.Widgets.Links;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Inbox;

/// The popup with the full text of an inbox message and its rewards.
public sealed class InboxDetailedMessageView : ModalPopup, IUIControllerView<InboxMessageViewModel>
{
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly IInfoTooltipUtils tooltipUtils = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    InboxMessageViewModel inboxMessage = null!;

    public required Label title { get; init; }
    public required Label content { get; init; }
    public required Scroll page { get; init; }
    public required RichTextLinkClickHandler links { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required ActionButton claimButton { get; init; }

    /// Arranges the dialog for this text height, with or without rewards.
    public required Action<float, bool> Arrange { get; init; }

    public void UpdatePayload(InboxMessageViewModel payload) => inboxMessage = payload;

    protected override void OnCreate()
    {
        links.OnLinkClicked += Follow;
        // The handler is added once but reads inboxMessage at the click, so it acts on the latest
        // payload.
        claimButton.Clicked += () =>
        {
            CloseIfShowing();
            inboxMessage.ClaimMessage();
        };
    }

    protected override void OnEnable()
    {
        title.Says(inboxMessage.MessageTitle).Rich();
        (claimButton.Text, claimButton.Color) = (inboxMessage.ClaimButtonText, inboxMessage.HasUnclaimedRewards ? Palette.Yellow : Palette.Green);
        rewardsPanel.ShowRewards(inboxMessage.Rewards, options: new()
        {
            shouldSortRewards = true,
            shouldShowCollectedOverlay = inboxMessage.ShouldDisplayAsClaimed
        });
        Write("Inbox.Loading".Translate());
        // WaitAsync ends the wait when the token is cancelled, not the download itself. Write is
        // then skipped, so a late text can't reach a closed popup.
        _ = Run(async closed => Write(await inboxMessage.LoadMessageContent().WaitAsync(closed)));
    }

    protected override void OnScreenClosing() => inboxMessage.OnScreenClosing();

    void Write(string text)
    {
        content.Says(text).Rich();
        // The height depends on the new text at the current width, so it is measured after Says
        // and before Arrange, which needs it.
        content.Object.SizeDelta = content.Object.SizeDelta with { Y = content.Measure(content.Object.Size.X).Y };
        Arrange(content.Object.SizeDelta.Y, inboxMessage.Rewards.Count > 0);
        // Stops the scroll before going back to the top, since the new text may have another
        // height.
        page.Stop();
        page.Object.Position = page.Object.Position with { Y = 0 };
    }

    /// <summary>
    /// Tries the link forms in this order: a character, a URL (anything with a colon), then a
    /// tooltip word. "characterById_123-4_x" splits into "characterById", "123-4" and "x", and the
    /// part before the hyphen gives the id "123". A link that fits none of them does nothing.
    /// </summary>
    void Follow(string link)
    {
        if (link.Split('_') is ["characterById", var character, ..]) ShowCard(character.Split('-')[0]);
        else if (link.Contains(':')) ClickableLink.OpenURL(link);
        else if (tooltipUtils.TryParseLinkId(link) is { } word)
            tooltips.ShowTooltipUsingPayload(word.ToPayload(Object, tooltipUtils.TryClickLink(Object, content)?.positionOffset ?? default));
    }

    void ShowCard(string characterId)
    {
        // An id that isn't a number, has no definition or isn't supported ends here without a
        // message.
        if (!int.TryParse(characterId, out var id) || DataLoader.GetCharactersBaseDataByID(id) is not { IsSupported: true } definition) return;
        var preview = characters.CreateCharacterForPreview(id, definition.IsDragon);
        cards.Show(preview, [preview], CardViewMode.Tavern);
    }
}
