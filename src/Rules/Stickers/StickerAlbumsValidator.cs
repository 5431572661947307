/*
 * Checks the configured albums and returns each mistake as text, so one run can show many of them.
 * Validate looks at the data of a single album, such as ids, titles, packs and costs, and Shown at
 * the counts and pictures. Mistakes runs both for each album, puts the album's place in front, and
 * adds the checks that compare albums, yearly seasons and rewards with each other. An empty result
 * means that none of these checks failed.
 */
using Game.Characters;
using Game.MiniEvents;
using Game.Players.Seasons;
using Game.Rewards;
using Infrastructure.Content;

namespace Game.Stickers;

/// Checks the sticker albums and the rewards that refer to them.
sealed class StickerAlbumsValidator(
    ContentReader reader, Rows<StickerAlbumConfigObject> albums, SeasonConfigsContainer seasonConfigs,
    Rows<MiniEventDataObject> miniEvents, ContentValueCollection<PlayerReward> gifts) : IContentValidator
{
    const int MaxRewardsOfSet = 4, MaxRewardsOfOffer = 3;                            // the screens don't have room for more rewards

    /// <summary>
    /// Albums whose ids leave the same remainder when divided by ALBUMS_A_YEAR collide, for example
    /// two ids exactly that far apart; the message names the place of the first one only. A yearly
    /// season needs at least one mini event, and all of its mini events must be season-controlled
    /// with a duration of 0 hours.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. albums.Values.SelectMany(album => Validate(album).Concat(Shown(album)).Select(mistake => $"{reader.PlaceOf(album)}: {mistake}")),
        .. from same in albums.Values.GroupBy(album => album.AlbumId % StickerAlbumConfigObject.ALBUMS_A_YEAR)
           where same.Count() > 1
           select $"{reader.PlaceOf(same.First())}: its number comes again with another album",
        .. from season in seasonConfigs.Yearly
           where season.Season.StickerAlbum is null
           select $"players/seasons.json: {season.Season.Id}: has no sticker album",
        .. from season in seasonConfigs.Yearly
           where season.Season.MiniEventDataObjects.Count == 0
               || season.Season.MiniEventDataObjects.Any(one => one is not { TriggerCondition: MiniEventTriggerCondition.SeasonControlled, DurationHours: 0 })
           select $"players/seasons.json: {season.Season.Id}: only a mini event that runs as long as the season leads to its album",
        .. OutOfSeason(),
    ];

    /// Returns an error message for each sticker reward outside of seasonal content. Such rewards aren't allowed, since players who haven't unlocked seasons
    /// would get gold instead.
    IEnumerable<string> OutOfSeason()
    {
        // These are the beginnings of allowed places. Mini events are added one by one, because
        // only those controlled by a season may give stickers.
        string[] places = ["stickers/", "players/seasons", "rewards/diamond-values",
            .. miniEvents.Values.Where(one => one.TriggerCondition == MiniEventTriggerCondition.SeasonControlled).Select(reader.PlaceOf)];
        // A reward is reported if its place starts with none of the allowed beginnings, so a new
        // seasonal source of stickers must be added to the list above.
        return from gift in gifts
               where gift.Value.IsOfAlbum
            && !Array.Exists(places, gift.Place.StartsWith)
               select $"{gift.Place}: stickers come only with a season";
    }

    static IEnumerable<string> Shown(StickerAlbumConfigObject album)
    {
        if (album.Sets.Count != StickerAlbumConfigObject.SETS_PER_ALBUM) yield return $"must have {StickerAlbumConfigObject.SETS_PER_ALBUM} sets";
        foreach (var set in album.Sets)
        {
            // A StickerCompletion for the whole album carries ALBUM in place of a set id, so a set
            // with that id could not be told apart from it.
            if (set.Id <= StickerCompletion.ALBUM) yield return $"set id {set.Id} stands for the whole album";
            if (set.Stickers.Count != StickerAlbumConfigObject.STICKERS_PER_SET)
                yield return $"set {set.Id} must have {StickerAlbumConfigObject.STICKERS_PER_SET} stickers";
            if (set.Rewards.Count is 0 or > MaxRewardsOfSet) yield return $"set {set.Id} must have 1 to {MaxRewardsOfSet} rewards";
        }
        if (!album.AllStickers.Any(sticker => sticker.IsFrost)) yield return "has no sticker of five stars, so a legendary pack could never be opened";
        foreach (var offer in album.VaultOffers.Where(offer => offer.Rewards.Count > MaxRewardsOfOffer))
            yield return $"vault offer {offer.Id} must have at most {MaxRewardsOfOffer} rewards";
        // Joins the Who entries into one string so that the key compares them by content. Stickers
        // are the same only if Who, Pose and Prop all match, and each group gives one message with
        // all its ids.
        foreach (var group in album.AllStickers.GroupBy(sticker => (string.Join('+', sticker.Art.Who), sticker.Art.Pose, sticker.Art.Prop))
            .Where(group => group.Count() > 1))
            yield return $"stickers {string.Join(" and ", group.Select(sticker => sticker.Id))} show the same";
    }

    /// <summary>
    /// Needs nothing but the album itself, so it can be called without the rest of the content. The
    /// messages are produced lazily, while the caller enumerates them.
    /// </summary>
    public static IEnumerable<string> Validate(StickerAlbumConfigObject album)
    {
        if (album.AlbumId < StickerAlbumConfigObject.FIRST_ALBUM_ID)
            yield return $"Album id {album.AlbumId} is below {StickerAlbumConfigObject.FIRST_ALBUM_ID}; "
                + $"albums use summon ids {StickerAlbumConfigObject.FIRST_ALBUM_ID} and up.";
        // Shared by all sets of the album, so a sticker id that appears in two different sets is
        // found too. Add returns false for an id that is already there.
        HashSet<int> sets = [], stickers = [], offers = [];
        foreach (var set in album.Sets)
        {
            if (!sets.Add(set.Id)) yield return $"Set id {set.Id} is used twice.";
            if (set.TitleLocKey == "") yield return $"Set {set.Id} has no title.";
            foreach (var (slot, sticker) in set.Stickers.Index())
            {
                // Slots are counted from 1 in the message. Two stickers that both have id 0 give
                // this message twice, and the second is also reported as used twice.
                if (sticker.Id < 1) yield return $"Set {set.Id} slot {slot + 1} has no sticker id.";
                if (!stickers.Add(sticker.Id)) yield return $"Sticker id {sticker.Id} is used twice.";
                if (!StickerStars.IsValid(sticker.Stars))
                    yield return $"Sticker {sticker.Id} has {sticker.Stars} stars; must be {StickerStars.MIN}-{StickerStars.MAX}.";
                if (sticker.NameLocKey == "") yield return $"Sticker {sticker.Id} has no name.";
            }
        }
        // Each rarity needs its own pack with at least one sticker. The second check runs only if
        // the pack exists.
        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER)
            if (album.GetPack(rarity) is not { } pack) yield return $"No {rarity} pack tier.";
            else if (pack.StickerCount < 1) yield return $"{rarity} pack has no stickers.";
        // Range takes a start and a count, so this adds up the weights from MIN to MIN + COUNT -
        // 1. Single stars may have weight 0: weights of 0, 0 and 5 pass, but all zeros do not.
        if (Enumerable.Range(StickerStars.MIN, StickerStars.COUNT).Sum(album.GetStarWeight) < 1) yield return "Star weights are all zero.";
        foreach (var (index, offer) in album.VaultOffers.Index())
        {
            if (offer.Id < 1) yield return $"Vault offer {index + 1} has no id.";
            if (!offers.Add(offer.Id)) yield return $"Vault offer id {offer.Id} is used twice.";
            // A cost of 0 would make the offer available without any star dust, and a negative one
            // would add star dust when bought.
            if (offer.Cost < 1) yield return $"Vault offer {offer.Id} costs {offer.Cost} Star Dust; must be 1 or more.";
            if (offer.Rewards.Count == 0) yield return $"Vault offer {offer.Id} has no rewards.";
            if (offer.TitleLocKey == "") yield return $"Vault offer {offer.Id} has no title.";
        }
    }
}
