/*
 * Checks how the offer catalogue is rearranged and how that is verified. CRMOffersHelper.Read
 * turns the text into nested dictionaries and lists, PreProcessOffersJsonData changes that
 * document in place, and ValidateProcessedJsonData compares the result with the untouched text.
 * The tests therefore keep Source as it is and read a new document from it each time. The last
 * test deals with the equality of the pack data.
 */
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.Spare;
using Xunit;
using Map = System.Collections.Generic.Dictionary<string, object?>;

namespace Tests.Support;

public sealed class CRMOffersHelperTests
{
    /// <summary>
    /// The groups are out of order, and one subOrder is a text instead of a number. The last two
    /// entries, a group without a parent and a bare number, belong to no offer.
    /// </summary>
    const string Source = """
        { "version": 7, "offerDefinitions": [{ "id": "a", "tier": 2 }, { "id": "b" }], "packBuilderRewardGroups": [
            { "parentId": "a", "subOrder": 2, "possibleRewards": [2], "name": "x" }, { "parentId": "a", "subOrder": "1", "possibleRewards": [1] },
            { "subOrder": 1 }, 5] }
        """;

    [Fact]
    public void Groups_move_into_their_offers_in_their_order()
    {
        var document = (Map)CRMOffersHelper.Read(Source)!;
        CRMOffersHelper.PreProcessOffersJsonData(document);
        var groups = (List<object?>)((Map)((Map)((List<object?>)document["offerDefinitions"]!)[0]!)["packBuilderData"]!)["rewardsGroups"]!;
        // The group with subOrder "1" now comes first, so texts and numbers are sorted together.
        // The name and the parentId are gone from the groups.
        Assert.Equal(["possibleRewards: 1, subOrder: 1", "possibleRewards: 2, subOrder: 2"],
            groups.Cast<Map>().Select(group => string.Join(", ", group.Select(entry => $"{entry.Key}: {(entry.Value is List<object?> list ? list[0] : entry.Value)}"))));
        // The two entries without an offer vanish with the old list and don't count as errors.
        Assert.Equal((true, 0), (CRMOffersHelper.ValidateProcessedJsonData(document, Source) is var (isValid, errors) && isValid, errors.Count));
    }

    /// <summary>
    /// Each row makes one change to a correct document, and the whole list of errors is compared,
    /// so one mistake may not cause a second message. The first row expects none. Without
    /// packBuilderData, 0 offers stand against 1 parent, as both groups name "a".
    /// </summary>
    [Theory]
    [InlineData("version", "7")]                                  // a number equals its text
    [InlineData("version", "8", "Root-level key 'version' has different values")]
    [InlineData("version", null, "Root-level key 'version' is missing in processed JSON")]
    [InlineData("packBuilderRewardGroups", "", "packBuilderRewardGroups was not removed from the processed JSON")]
    [InlineData("tier", "3", "Offer a was modified incorrectly")]
    [InlineData("packBuilderData", null, "Number of offers with packBuilderData (0) does not match number of unique parent IDs (1)")]
    [InlineData("offerDefinitions", null, "Missing offerDefinitions in either original or processed JSON")]
    public void Every_other_change_is_told(string key, string? value, params string[] expected)
    {
        var document = (Map)CRMOffersHelper.Read(Source)!;
        CRMOffersHelper.PreProcessOffersJsonData(document);
        // The tier and the pack data belong to the first offer, the other keys to the root.
        var changed = key is "tier" or "packBuilderData" ? (Map)((List<object?>)document["offerDefinitions"]!)[0]! : document;
        if (value is null) changed.Remove(key);
        else changed[key] = value;
        Assert.Equal(expected, CRMOffersHelper.ValidateProcessedJsonData(document, Source).Errors);
    }

    /// <summary>
    /// Broken text, a key that occurs twice and a list as root all count as unreadable. The check
    /// ends there, with no further errors about the empty document.
    /// </summary>
    [Theory, InlineData("{"), InlineData("""{ "id": 1, "id": 2 }"""), InlineData("[]")]
    public void A_source_that_is_no_catalogue_is_told(string source) =>
        Assert.Equal(["Original JSON string could not be deserialized"], CRMOffersHelper.ValidateProcessedJsonData([], source).Errors);

    [Fact]
    public void Packs_are_equal_that_offer_the_same_or_that_nobody_has_filled()
    {
        // A group whose only reward has the default type and the amount 0 counts as not filled, so
        // it equals a pack without groups.
        CRMPackBuilderData empty = new(), hollow = Of(new(default, 0)), gold = Of(new(RewardType.diamond, 5));
        Assert.Equal((false, true, true, false), (hollow.IsInitialized, hollow.Equals(empty), gold.Equals(Of(new(RewardType.diamond, 5))), gold.Equals(empty)));
        // AnyHero builds new objects on each call, so the two are equal only if the comparison
        // goes down into the strategy and its filters.
        Assert.Equal(Of(AnyHero()), Of(AnyHero()));

        static UnadjustedPlayerRewardDTO AnyHero() => new(RewardType.hero, 1001, selectionStrategy: new(SelectionStrategy.RandomHero, filters: [new(SelectionStrategyFilter.Rarity, null)]));
        static CRMPackBuilderData Of(UnadjustedPlayerRewardDTO reward) => new() { rewardsGroups = [new() { possibleRewards = [reward], parentId = "a" }] };
    }
}
