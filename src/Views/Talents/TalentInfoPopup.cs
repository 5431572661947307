/*
 * Shows one talent of a hero and lets the player unlock, buy or replace it. UpdatePayload is the
 * single way in: the arrows call it with a neighbouring index and regained focus calls it with the
 * stored state, and it reads the talents from the manager again each time. It fills the texts and
 * the slot, then ShowActions derives the buttons, price, status and top panel from the slot's
 * state. A click on the action button runs Act, which works on the slot displayed at that moment.
 */
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Currencies;
using Game.GetMore;
using Game.Kit;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Shop;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.TalentTree;

namespace Game.Talents;

/// A talent and its actions. Arrows lead to the others of the same tier.
public sealed class TalentInfoPopup : ModalPopup, IUIControllerView<TalentInfoPopup.State>
{
    [Inject] readonly ITalentsManager manager = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IColorsLibrary colors = null!;

    /// <summary>
    /// What is displayed now; null until the first UpdatePayload. The arrows derive their next
    /// payload from it.
    /// </summary>
    State? state;

    /// <summary>
    /// Tier and Index count from zero; Index is the position within the row of that tier.
    /// </summary>
    public sealed record State(TalentTreeViewState Tree, int Tier, int Index);

    public required ArchedLabel title { get; init; }
    public required Label subTitle { get; init; }
    public required Label talentName { get; init; }
    public required Label talentDescription { get; init; }
    public required TalentTreeSlotView talentSlot { get; init; }
    public required Label statusText { get; init; }
    public required Button previousButton { get; init; }
    public required Button nextButton { get; init; }
    public required ActionButton actionButton { get; init; }
    public required ActionButton mixerButton { get; init; }
    public required SpriteGraphic[] mixerItemImages { get; init; }
    public required PanelNotificationController mixerBadge { get; init; }

    /// <summary>
    /// Built anew on each read from the slot on display, so talentSlot must have been loaded
    /// before; UpdatePayload therefore calls LoadState ahead of ShowActions.
    /// </summary>
    ItemMergeRequestedSignal Mixer => new(new TalentExchangeMixerItem(talentSlot.Slot!.Category));

    public void UpdatePayload(State payload)
    {
        state = payload;
        // Without talents for this hero and mode the display stays as it was, although state
        // already holds the new payload.
        if (manager.GetTalents(payload.Tree.Character, payload.Tree.ViewMode) is not { } talents) return;
        var row = talents.Row(payload.Tier);
        var (slot, talent) = (row[payload.Index], row[payload.Index].Talent!);
        // A cooldown of zero adds nothing; otherwise the sentence follows the description after an
        // empty line.
        var cooldown = talent.Cooldown > 0 ? $"\n\n{"Phrases.Sentence".Translate(("text", TalentCooldownText(talent.Cooldown)))}" : "";

        title.Text = TalentInfoPopupTitle(slot.Category);
        subTitle.Text = TierTitle(slot.Tier + 1);
        talentName.Text = talent.LocalizedName;
        talentDescription.Says(TooltipCardBuilder.OnParchment(colors, talent.CreateDescription(talents.Character, showInlineSprites: true) + cooldown)).Rich();
        talentSlot.LoadState(slot);
        // Hiding the arrows at the ends is what keeps the index in range, as their click handlers
        // don't check it. In a row of three, index 0 has no previous arrow and index 2 no next
        // one.
        previousButton.Object.SetActive(payload.Index > 0);
        nextButton.Object.SetActive(payload.Index < row.Length - 1);
        ShowActions(talents, slot);
    }

    protected override void OnCreate()
    {
        previousButton.Clicked += () => UpdatePayload(state! with { Index = state.Index - 1 });
        nextButton.Clicked += () => UpdatePayload(state! with { Index = state.Index + 1 });
        actionButton.Clicked += Act;
        mixerButton.Clicked += () => router.Open(Mixer);
        // Act doesn't close the popup itself; the reaction to a chosen talent hangs on this
        // signal.
        Listen<TalentChosenSignal>(CloseIfShowing);
    }

    /// Updates the talent's popup when it is on top again, since the player may have got more runes or diamonds.
    protected override void OnGainedFocus()
    {
        if (state is not null) UpdatePayload(state);
    }

    /// <summary>
    /// Expects talentSlot to hold the same slot already, because Mixer reads it from there.
    /// </summary>
    void ShowActions(HeroTalentTree talents, TalentSlotData slot)
    {
        var (costs, isEditable) = (slot.Costs, talents.IsEditable);
        // Chooses the button's text, currency icon, price and whether the player can pay. Locked
        // slots show their price but count as payable, without asking the manager. The last case
        // serves free slots, and also unlocked ones, whose button is hidden below.
        var rune = TalentItemIcons.Get(slot.Category, costs.ItemType);
        (string Text, string? Icon, int? Price, bool CanPay) offer = slot.State switch
        {
            TalentTreeSlotState.Available =>
                ("HeroCard.Talents.Unlock", rune, costs.ItemAmount, manager.HasEnoughResourcesForTalentPurchase(slot.Category, costs)),
            TalentTreeSlotState.Unavailable =>
                ("HeroCard.Talents.Replace", "diamond", costs.DiamondReplaceCost, manager.HasEnoughResourcesForTalentSwitch(costs)),
            TalentTreeSlotState.Locked => ("HeroCard.Talents.Locked", rune, costs.ItemAmount, true),
            _ => ("General.Free", null, null, true),
        };
        actionButton.Object.SetActive(isEditable && slot.State != TalentTreeSlotState.Unlocked);
        (actionButton.Text, actionButton.Interactable) = (offer.Text.Translate(), slot.State != TalentTreeSlotState.Locked);
        // A missing price turns into an empty text here, since interpolating null gives "".
        actionButton.ShowPrice(offer.Icon, $"{offer.Price}", offer.CanPay);

        // Mixing is offered only where a rune would be spent right now, and not for Basic ones.
        // HasRoute hides the button where no screen handles the request.
        mixerButton.Object.SetActive(isEditable && slot.State == TalentTreeSlotState.Available
            && costs.ItemType != TalentItemType.Basic && router.HasRoute(Mixer));
        // The position in the array is cast to ExchangeMixerItemType, so the images must stay in
        // the order of that enum's values.
        foreach (var (size, image) in mixerItemImages.Index()) image.ShowIcon(Mixer.Item.SpriteFor((ExchangeMixerItemType)size));
        var mixable = manager.CountMixable(slot.Category, costs);
        // Zero mixable items clear the badge with an empty text. The second argument tells the
        // formatter that the count has reached the largest number shown.
        mixerBadge.SetNumberedNotification(mixable < 1 ? ""
            : PanelNotificationController.FormatUnreadNotification(mixable, mixable >= PanelNotificationController.MaxNumberedNotification));

        // A locked talent names the first obstacle: with rank 3 and a required rank of 5 it is the
        // rank, and from rank 5 on it is the previous tier. The hint about runes appears only if
        // Basic ones are lacking.
        statusText.Text = !isEditable ? "" : slot.State switch
        {
            TalentTreeSlotState.Unlocked => "HeroCard.Talents.Learned".Translate(),
            TalentTreeSlotState.Locked => talents.Character.Rank < slot.RequiredRank
                ? GetUnlockAtRankText(slot.RequiredRank) : "HeroCard.UnlockPrevFirstText".Translate(),
            TalentTreeSlotState.Available when !offer.CanPay && costs.ItemType == TalentItemType.Basic => "HeroCard.Talents.WhereRunes".Translate(),
            _ => "",
        };
        // Must follow the action button's SetActive above. The button row ends 36 + 100 = 136
        // above the dialog's bottom, so 138 puts the text just over it; without the button the
        // text moves down to 64.
        statusText.Bottom(y: actionButton.Object.ActiveSelf ? 138 : 64);
        statusText.Style = statusText.Style with { Color = slot.State == TalentTreeSlotState.Locked ? Palette.Worse : Palette.Better };
        // Heroes that can't be edited get an empty top panel, as nothing can be spent on them.
        TopPanelController!.SetState(isEditable ? new([slot.Category.ToTopPanelCurrency(costs.ItemType)], [TopPanelCurrency.Diamond]) : TopPanelState.Empty);
    }

    /// <summary>
    /// Handles a click by the slot's state. Only Free and Unavailable are told apart; the rest is
    /// treated as a purchase, which relies on ShowActions hiding the button for unlocked talents
    /// and disabling it for locked ones.
    /// </summary>
    void Act()
    {
        // Nothing happens before the first payload or if the slot has no talent.
        if (state is null || talentSlot.Slot is not { Talent: { } talent } slot) return;
        var hero = state.Tree.Character;
        if (slot.State == TalentTreeSlotState.Free) manager.HandleFreeTalentUnlock(hero, talent, slot.Tier);
        else if (slot.State == TalentTreeSlotState.Unavailable) AskToReplace(hero, slot);
        else if (manager.HasEnoughResourcesForTalentPurchase(slot.Category, slot.Costs)) manager.HandleTalentPurchase(hero, talent, slot.Tier);
        else if (!router.TryOpen(new GenericGetMoreRequestedSignal(GetMoreType.TalentItem,
            isInsufficientFunds: true, (slot.Category, (TalentItemType?)slot.Costs.ItemType))))
            DefaultCharacterAlertDialog("HeroCard.Talents.MissingRunes".Translate());
    }

    /// <summary>
    /// Replaces the tier's chosen talent for diamonds, but only after the player confirms the
    /// dialog. If diamonds are lacking, it tries to open the shop's diamond section and falls back
    /// to a dialog when no route takes the request. Act has already made sure that the slot has a
    /// talent.
    /// </summary>
    void AskToReplace(ICharacter hero, TalentSlotData slot)
    {
        if (manager.HasEnoughResourcesForTalentSwitch(slot.Costs))
            CharacterAlertDialog.LoadDiamondsSpendDialog(slot.Costs.DiamondReplaceCost, "HeroCard.Talents.ReplaceTalentDescription".Translate(),
                buy: () => manager.HandleSwitchTalent(hero, slot.Talent!, slot.Tier), dialogTitle: "HeroCard.Talents.ReplaceTalent".Translate());
        else if (!router.TryOpen(new ShopRequestedSignal(new(ShopSectionLinkType.Diamonds))))
            CharacterAlertDialog.LoadDiamondsNeededDialog(slot.Costs.DiamondReplaceCost);
    }
}
