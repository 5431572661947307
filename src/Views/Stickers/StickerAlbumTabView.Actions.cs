/*
 * Handles clicks on packs, sets, cards, jokers and the vault. Most handlers first check IsBusy and
 * the active album, then change the data through packOpener or albumManager, and leave animations
 * to a task started with Run. While isPickingJoker is set, clicks on sets and cards choose the
 * target of a joker instead of opening a sticker. The view follows through Refresh, which rebuilds
 * the page and its cards.
 */
using Engine;
using Game.GetMore;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Stickers.Opening;
using Game.Widgets.Audio;
using Game.Widgets.FloatingLabels;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// The part of the sticker album that handles the player's actions.
partial class StickerAlbumTabView
{
    [Inject] readonly StickerPackOpeningFlow packs = null!;
    [Inject] readonly StickerCompletionScreen completionScreen = null!;
    [Inject] readonly IUIController<StickerViewerRequest> viewer = null!;
    [Inject] readonly IUIController<StickerAlbumConfigObject> vault = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly AudioManager audio = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    /// <summary>
    /// isClaiming is true while rewards or a joker's result are animated. isPickingJoker lasts
    /// until a sticker is chosen, the player cancels, the view is disabled, or Refresh finds no
    /// joker left or the album complete.
    /// </summary>
    bool isClaiming, isPickingJoker;

    /// <summary>
    /// Picking a joker does not count as busy, because the player must still be able to click sets
    /// and cards then.
    /// </summary>
    bool IsBusy => packOpener.IsOpening || isClaiming;

    /// Opens new sticker packs automatically, unless the player is doing something else in the album. True if there were any to open.
    public bool TryOpenPendingPacks()
    {
        if (!IsFocused || IsBusy || isPickingJoker || Album is not { } album || albumManager.GetPendingPackCount(album.AlbumId) == 0) return false;
        // The task is not awaited, so true means that the opening has started, not that it
        // succeeded.
        _ = Run(OpenPacks);
        return true;
    }

    void HandleOpenClicked()
    {
        if (!IsBusy) _ = Run(OpenPacks);
    }

    async Task OpenPacks(CancellationToken token)
    {
        // Prevents a second click while the packs open. Refresh sets the button again, depending
        // on whether the opener is still at work.
        openButton.Interactable = false;
        var error = await packs.OpenPendingPacks();
        if (error != StickerPackOpenError.None) VududuzLogger.LogWarning($"Opening sticker packs failed: {error}");
        // After a cancellation the view is left untouched; the warning above is logged in any
        // case.
        if (token.IsCancellationRequested) return;
        // Must come before the message for a cancelled opening, since it writes goalText itself.
        // The next refresh replaces that message.
        Refresh();
        if (error == StickerPackOpenError.Cancelled) goalText.Text = "Stickers.OpenFailed".Translate();
        else if (error == StickerPackOpenError.ServerFailed) CharacterAlertDialog.ShowConnectionErrorDialog();
    }

    /// <summary>
    /// Passed to the tutorial call in OnEnable as its callback. Completions that are still pending
    /// are claimed here and shown on the completion screen.
    /// </summary>
    void ClaimPendingAlbumCompletion()
    {
        if (Album is { } album) completionScreen.Show(packOpener.ClaimPendingCompletions(album.AlbumId));
    }

    void HandleSetRewardsClicked(int setId)
    {
        // The rewards are claimed before anything is animated, so cancelling the animation does
        // not undo the claim. A null result shows nothing.
        if (!IsBusy && Album is { } album && packOpener.ClaimSetRewards(album.AlbumId, setId) is { } paid) _ = Run(token => ShowSetRewards(paid, token));
    }

    /// Shows the rewards for a completed sticker set. Small rewards are animated at their position, heroes and artifacts are shown on a separate screen.
    async Task ShowSetRewards(PaidStickerCompletion paid, CancellationToken token)
    {
        // Without slots there would be no position to animate from, and the index below would
        // become -1.
        if (rewardSlots.Count == 0 || !paid.PaidRewards.All(reward => reward is { IsQuickRewardAllowed: true, IsCharacterReward: false }))
        {
            completionScreen.Show([paid]);
            return;
        }
        // Blocks other actions until the finally block, which also runs if a delay is cancelled;
        // otherwise the album would stay busy.
        isClaiming = true;
        try
        {
            // the positions are read now, since the page is rebuilt meanwhile
            var places = rewardSlots.ConvertAll(slot => this.ToLocal(slot.GetCenterWorldPoint()));
            foreach (var (index, reward) in paid.PaidRewards.Index())
            {
                // Surplus rewards share the last slot: with four slots, the fifth reward uses
                // index 3.
                QuickRewardCell.LoadQuickReward(reward, this, places[Math.Min(index, places.Count - 1)], isAnimated: true);
                await Loop.Delay(.15, unscaled: true, token);
            }
            await Loop.Delay(.6, unscaled: true, token);
        }
        finally { isClaiming = false; }
    }

    void HandleSetTileClicked(int setId, SceneObject tile)
    {
        if (IsBusy || Album is not { } album) return;
        // A complete set has no sticker left for a joker, so only a hint appears. Other sets open,
        // and the player picks the sticker on their page.
        if (isPickingJoker && albumManager.IsSetComplete(album.AlbumId, setId)) PopHint("Stickers.JokerPickSetHint", tile);
        else OpenSet(setId);
    }

    void HandleCardClicked(StickerViewerRequest sticker, SceneObject card)
    {
        if (IsBusy) return;
        // Missing stickers go to HandleJokerTargetClicked while a joker is being picked, so only
        // cards the player already owns get here.
        if (isPickingJoker) PopHint("Stickers.JokerPickHint", card);
        else viewer.Show(sticker).Forget();
    }

    void PopHint(string text, SceneObject parent) => labels.PopQuickLabel(this, text.Translate(), playSound: true, parent.GetCenterWorldPoint());

    void HandleJokerPillClicked()
    {
        if (IsBusy || Album is not { } album) return;
        // Without a joker the click asks for more. While picking, the same button cancels, so this
        // check is skipped.
        if (!isPickingJoker && albumManager.GetJokerCount(album.AlbumId) < 1)
        {
            signals.TryFire(new GenericGetMoreRequestedSignal(GetMoreType.StickerJokers, isInsufficientFunds: false));
            return;
        }
        isPickingJoker = !isPickingJoker;
        if (isPickingJoker) albumManager.MarkJokersSeen(album.AlbumId);
        Refresh();
    }

    void HandleJokerTargetClicked(int stickerId)
    {
        if (IsBusy || !isPickingJoker || Album is not { } album) return;
        // Picking ends before the joker is used, even if the use fails; another try starts with
        // the joker button again.
        isPickingJoker = false;
        var use = packOpener.UseJoker(album.AlbumId, stickerId);
        Refresh();
        if (use.IsSuccess) _ = Run(token => ShowJokerResult(use, token));
    }

    async Task ShowJokerResult(StickerJokerUse use, CancellationToken token)
    {
        isClaiming = true;
        try
        {
            // A change of the album marks the view as stale, and Update then rebuilds the cards.
            // Waiting gives this a chance to happen first, so that the card looked up below is the
            // current one. If the page has no such card, only the pulse is skipped and the
            // completions are still shown.
            await Loop.Next(token);
            if (cardsById.TryGetValue(use.StickerId, out var card))
            {
                audio.PlayRewardRevealSfx(isPremiumReward: true);
                card.Pulses(least: 1, most: 1.18f, seconds: .35f, pause: 0, times: 1);
                await Loop.Delay(.35, unscaled: true, token);
            }
        }
        finally { isClaiming = false; }
        completionScreen.Show(use.Completions);
    }

    void ShowVault()
    {
        if (packOpener.IsOpening || Album is not { VaultOffers.Count: > 0 } album) return;
        albumManager.MarkVaultSeen(album.AlbumId);
        // Lets the next Update refresh the view, including the vault's badge, now that the offers
        // count as seen.
        isStale = true;
        vault.Show(album).Forget();
    }

    void HandleGetMoreClicked() => signals.TryFire(new GenericGetMoreRequestedSignal(GetMoreType.StickerPacks, isInsufficientFunds: false));
}
