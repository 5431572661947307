/*
 * Handles live events if they are unlocked, and after that the sticker album if one is open. The
 * order within the album matters: packs are opened first, then completed sets are claimed and star
 * dust is spent, and jokers come last, for stickers that are still missing by then.
 */
using Game.Campaign;
using Game.LiveEvents;
using Game.LiveEvents.DeckOfFate;
using Game.Passes;
using Game.Stickers;
using Game.Stickers.Opening;

namespace Tests.Years;

/// Claims the rewards of live events, turns cards of a deck, opens sticker packs and spends star dust.
sealed class EventsHabit : Habit
{
    /// <summary>
    /// The number of card positions tried in each deck, from 0 to 39.
    /// </summary>
    const int DeckCards = 40;

    public override int Order => 85;

    public override void Visit(Lord lord)
    {
        if (lord.IsOpen(UnlockItemType.LiveEvents))
        {
            var events = lord.Get<ILiveEventsManager>();
            lord.Manor.Run(() => events.Refresh());
            lord.Manor.Do(() =>
            {
                // The results of flips and claims are ignored, so a refused card or tier doesn't
                // keep the next one from being tried.
                foreach (var activeEvent in events.AllLiveEvents.Where(one => one.IsLive).ToList())
                    if (activeEvent.Data.IsDeckType)
                        for (var card = 0; card < DeckCards; card++) lord.Get<IDeckCardRewardManager>().TryFlipCard(activeEvent.Data, card);
                    else
                        for (var tier = 0; tier < activeEvent.PersonalTiers.Count; tier++) events.ClaimRewards(activeEvent, tier, BattlePassTierRewardType.FreeTier);
            });
        }

        var albums = lord.Get<IStickerAlbumManager>();
        if (albums.OpenAlbum is not { AlbumId: var album }) return;
        var opener = lord.Get<IStickerPackOpener>();
        // The limit of 20 ends the loop even if the number of pending packs doesn't fall.
        for (var tries = 0; tries < 20 && albums.GetPendingPackCount(album) > 0; tries++) lord.Manor.Run(() => opener.OpenPendingPacks(album, default));
        lord.Manor.Do(() =>
        {
            opener.ClaimPendingCompletions(album);
            // The dearest offer is bought until the vault refuses, and only the dust left over
            // goes to cheaper ones.
            foreach (var offer in albums.OpenAlbum.VaultOffers.OrderByDescending(offer => offer.Cost))
                while (lord.Get<IStickerVault>().Buy(album, offer.Id).IsSuccess) { }

            // On the page with the fewest gaps.
            while (albums.GetJokerCount(album) > 0 && albums.OpenAlbum.Sets.Where(set => !albums.IsSetComplete(album, set.Id)).MaxBy(set => albums.GetOwnedInSet(album, set.Id)) is { } page
                && opener.UseJoker(album, page.Stickers.First(sticker => !albums.GetSave(album).Owns(sticker.Id)).Id).IsSuccess) { }
        });
    }
}
