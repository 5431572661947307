/*
 * Works on JSON as nested dictionaries, lists and simple values, so that unknown keys survive.
 * Preprocessing changes the given catalogue in place: it attaches each reward group to the offer
 * named by its parentId and then removes the separate list. Validation parses the original text
 * again and compares it with the result, collecting differences instead of stopping at the first
 * one.
 */
using System.Globalization;
using System.Text.Json;
using Map = System.Collections.Generic.Dictionary<string, object?>;

namespace Game.Spare;

/// Prepares a catalogue of offers: moves reward groups, which are stored separately, into the offers to which they belong, and compares documents. A document
/// consists of dictionaries, lists and simple values.
public static class CRMOffersHelper
{
    const string Offers = "offerDefinitions", Groups = "packBuilderRewardGroups", Pack = "packBuilderData", PackGroups = "rewardsGroups";
    const string Parent = "parentId", Place = "subOrder", Rewards = "possibleRewards", Id = "id";

    /// Parses a JSON document into dictionaries, lists and simple values. Null if the text isn't valid JSON or contains duplicate keys.
    public static object? Read(string json)
    {
        try
        {
            // Refusing duplicates here turns them into a JsonException, which is caught below.
            // Otherwise ToDictionary would throw an ArgumentException for them. The values are
            // read into ordinary objects before the document is disposed.
            using var document = JsonDocument.Parse(json, new() { AllowDuplicateProperties = false });
            return Read(document.RootElement);
        }
        catch (JsonException) { return null; }
    }

    /// Moves the reward groups of a catalogue into the offers to which they belong. Ignores entries with an invalid format.
    public static void PreProcessOffersJsonData(Map? json)
    {
        // If either list is missing or isn't a list, the catalogue stays unchanged.
        if (json?.GetValueOrDefault(Groups) is not List<object?> groups || json.GetValueOrDefault(Offers) is not List<object?> offers) return;
        // Groups without a textual parentId are dropped. The copies keep only the rewards and the
        // position, with an empty list and 0 in place of missing or null values.
        var groupsByOffer = groups.OfType<Map>().Where(group => group.GetValueOrDefault(Parent) is string).ToLookup(
            group => (string)group[Parent]!,
            group => new Map { [Rewards] = group.GetValueOrDefault(Rewards) ?? new List<object?>(), [Place] = group.GetValueOrDefault(Place) ?? 0 });
        foreach (var offer in offers.OfType<Map>())
        {
            if (offer.GetValueOrDefault(Id) is not string id || !groupsByOffer.Contains(id)) continue;
            // Existing pack data keeps its other entries. A missing value, or one that isn't a
            // dictionary, is replaced by a new dictionary.
            if (offer.GetValueOrDefault(Pack) is not Map pack) offer[Pack] = pack = [];
            // OrderBy is stable, so groups with equal positions keep their catalogue order.
            // Positions 2, "1" and a missing one are sorted as missing, "1", 2.
            pack[PackGroups] = groupsByOffer[id].OrderBy(group => ToNumber(group[Place])).ToList<object?>();
        }
        // This also discards groups whose parentId matches no offer.
        json.Remove(Groups);
    }

    /// <summary>
    /// The original is passed as text because preprocessing changes its dictionary in place, which
    /// leaves nothing to compare with.
    /// </summary>
    public static (bool IsValid, List<string> Errors) ValidateProcessedJsonData(Map? processedJson, string originalJsonString)
    {
        if (processedJson is null) return Refuse("Processed JSON is null");
        if (Read(originalJsonString) is not Map original) return Refuse("Original JSON string could not be deserialized");
        if (original.GetValueOrDefault(Offers) is not List<object?> sources || processedJson.GetValueOrDefault(Offers) is not List<object?> offers)
            return Refuse("Missing offerDefinitions in either original or processed JSON");

        List<string> errors = [];
        // Only keys of the original are visited, so additional root keys in the result aren't
        // reported. The original value goes first in the comparison, where a whole number such as
        // 5 also matches the text "5".
        foreach (var (key, value) in original)
            if (key is Offers or Groups) continue;
            else if (!processedJson.TryGetValue(key, out var now)) errors.Add($"Root-level key '{key}' is missing in processed JSON");
            else if (!AreValuesEqual(value, now)) errors.Add($"Root-level key '{key}' has different values");
        if (processedJson.ContainsKey(Groups)) errors.Add("packBuilderRewardGroups was not removed from the processed JSON");
        if (sources.Count != offers.Count) errors.Add($"Number of offers changed. Original: {sources.Count}, Processed: {offers.Count}");
        if (original.GetValueOrDefault(Groups) is List<object?> { Count: > 0 } groups) CheckGroups(groups.OfType<Map>(), offers.OfType<Map>(), errors);
        // Offers are paired by position, so their order must not change. Zip stops at the shorter
        // list, and the count check above reports the difference in length. The pack data is
        // exempt because preprocessing rewrites it.
        errors.AddRange(
            from pair in sources.Zip(offers)
            where pair is (Map source, Map offer)
                && source.Any(entry => entry.Key != Pack && !(offer.TryGetValue(entry.Key, out var now) && AreValuesEqual(entry.Value, now)))
            select $"Offer {((Map)pair.First!).GetValueOrDefault(Id)} was modified incorrectly");
        return (errors.Count == 0, errors);

        static (bool, List<string>) Refuse(string reason) => (false, [reason]);
    }

    static void CheckGroups(IEnumerable<Map> groups, IEnumerable<Map> offers, List<string> errors)
    {
        // Parents A, A and B give A = 2 and B = 1, so two offers with pack data are expected, one
        // with two groups and one with a single group.
        var counts = groups.Select(group => group.GetValueOrDefault(Parent)).OfType<string>().CountBy(parent => parent).ToDictionary();
        Map[] packed = [.. offers.Where(offer => offer.GetValueOrDefault(Pack) is Map)];
        if (packed.Length != counts.Count)
            errors.Add($"Number of offers with packBuilderData ({packed.Length}) does not match number of unique parent IDs ({counts.Count})");
        // An id that no group names has an expected count of 0. Offers without a list of groups
        // are skipped here.
        foreach (var offer in packed)
            if (offer.GetValueOrDefault(Id) is string id && ((Map)offer[Pack]!).GetValueOrDefault(PackGroups) is List<object?> own
                && own.Count != counts.GetValueOrDefault(id))
                errors.Add($"Offer {id} has {own.Count} reward groups but should have {counts.GetValueOrDefault(id)}");
    }

    /// Compares two values from catalogues of offers, including nested lists and dictionaries. Whole numbers are also equal to their text representation.
    static bool AreValuesEqual(object? one, object? other) => (one, other) switch
    {
        (null, null) => true,
        (null, _) or (_, null) => false,
        (Map map, Map theirs) => map.Count == theirs.Count
            && map.All(entry => theirs.TryGetValue(entry.Key, out var value) && AreValuesEqual(entry.Value, value)),
        (List<object?> list, List<object?> theirs) => list.Count == theirs.Count && list.Zip(theirs).All(pair => AreValuesEqual(pair.First, pair.Second)),
        (int or long, _) => long.TryParse(Convert.ToString(other, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var number)
            && number == Convert.ToInt64(one, CultureInfo.InvariantCulture),
        _ => one.Equals(other),
    };

    /// <summary>
    /// Null, text that isn't a number and fractions such as 2.5 all give 0, so sorting doesn't fail
    /// on them.
    /// </summary>
    static int ToNumber(object? value)
        => int.TryParse(Convert.ToString(value, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// Numbers take the narrowest fitting type: 5 becomes an int, 3000000000 a long and 2.5 a
    /// double. The casts to object stop the conditional expression from converting all of them to
    /// double.
    /// </summary>
    static object? Read(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => element.EnumerateObject().ToDictionary(member => member.Name, member => Read(member.Value)),
        JsonValueKind.Array => element.EnumerateArray().Select(Read).ToList(),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number => element.TryGetInt32(out var small) ? (object)small : element.TryGetInt64(out var large) ? (object)large : element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };
}
