using Backend.Local;
using Engine.Input;
using Game.Characters;
using Game.Cloud;
using Game.MiniEvents;
using Game.Missions;
using Game.Stickers;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.MiniEvents;
using Xunit;

namespace Tests.Stickers;

public sealed class AlbumJourneyTests : SeasonJourney
{
    const int LastOfFirstSet = 109;

    [Fact]
    public void A_joker_fills_a_page_dust_buys_a_pack_and_all_packs_are_torn_open()
    {
        foreach (var sticker in Album.Sets[0].Stickers.Where(sticker => sticker.Id != LastOfFirstSet)) Save.ownedCounts[sticker.Id] = 1;
        (Save.jokers, Save.starDust) = (1, 90);
        game.Tap(Medal).See("All quests of the event").Settled().SavePicture("MiniEvent-Season");
        game.Tap("Album");
        SeeAlbum();

        game.Tap("Jokers").Tap("Set1").Settled().SavePicture("StickerAlbum-Joker");
        game.Tap("StickerGap").See("CollectButton").Settled().SavePicture("StickerAlbum-Complete");
        Assert.Equal((0, true), (Save.jokers, Save.claimedSetRewards.Contains(1)));
        game.Tap("Collect");
        SeeAlbum();

        var before = Save.ownedCounts.Values.Sum();
        game.Tap("StarDust").See("Star vault").Settled().Tap("80").Until(() => Save.pendingPacks.Count == 1, "a pack");
        Assert.Equal(10, Save.starDust);
        game.Settled().Tap("Collect").Until(() => game.Stack.TopScreen is StickerVaultView, "the vault").Settled().Press(Key.Escape);
        SeeAllCards();                                            // it opens by itself
        SeeAlbum();
        Assert.Equal((0, before + 4), (Save.pendingPacks.Count, Save.ownedCounts.Values.Sum()));
    }

    [Fact]
    public void What_a_quest_of_the_season_brings_is_opened_at_home()
    {
        var quests = started.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.MiniEventEaster2026, []);
        started.Get<IPlayerActionsCountManager>().SetSingleCounterActionCount(quests[0].questID, 600, quests[0].subdivisionId, quests[0].type);
        game.Tap(Medal).See("All quests of the event").Settled().Tap("Claim").Until(() => Save.pendingPacks.Count == 1, "a pack").Settled();
        Assert.IsType<MiniEventScreenView>(game.Stack.TopScreen);
        game.Press(Key.Escape);
        SeeAllCards();
        game.Until(() => game.Stack.IsEmpty, "home").Tap(Medal).See("All quests of the event").Settled().SavePicture("MiniEvent-NewStickers");
        game.Tap("Album");
        SeeAlbum();
        Assert.Equal((0, 2), (Save.pendingPacks.Count, Save.ownedCounts.Values.Sum()));
        game.Tap("Jokers").See("Go");                             // a later goal of a quest has one
    }

    [Fact]
    public void Without_a_connection_packs_wait_quietly_and_the_album_says_why()
    {
        Connect(false);
        game.Do(() => Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1));
        game.Host.Run(seconds: 3);
        Assert.True(game.Stack.IsEmpty);
        game.Tap(Medal).See("All quests of the event").Settled().Tap("Album");
        SeeAlbum();
        game.Tap("OpenPacks").See("We can’t reach the kingdom*").Settled().Press(Key.Escape);
        Assert.Single(Save.pendingPacks);
        Connect(true);
        SeeAllCards();
        Assert.Equal((0, 2), (Save.pendingPacks.Count, Save.ownedCounts.Values.Sum()));
    }

    [Fact]
    public void Who_is_led_away_from_the_cards_comes_back_to_the_album()
    {
        started.Get<IProjectContextSignalBus>().Fire(new ShowStickerAlbumSignal());
        SeeAlbum();
        game.Do(() => Albums.TryAddPendingPacks(Album.AlbumId, ObjectRarity.Common, 1));
        game.Until(() => game.Stack.TopScreen is StickerPackReveal && Save.pendingPacks.Count == 0, "the pack");
        var reveal = game.Stack.TopScreen!.Object;
        game.Do(() => reveal.SetActive(false));
        game.Do(() => reveal.SetActive(true));
        SeeAlbum();
        Assert.Equal(2, Save.ownedCounts.Values.Sum());
    }

    /// The connection is gone, or there again.
    void Connect(bool isThere)
    {
        ((LocalCloud)started.Get<ICloud>()).Reachability = isThere ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;
        game.Host.Run(() => started.Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true));
    }

    void SeeAllCards()
    {
        game.Until(() => game.Stack.TopScreen is StickerPackReveal, "the first pack");
        game.Until(() =>
        {
            game.Press(Key.Enter);
            return game.Stack.TopScreen is not StickerPackReveal;
        }, "all cards");
    }

    void SeeAlbum() => game.Until(() => game.Stack.TopScreen is StickerAlbumView, "the album").Settled();
}
