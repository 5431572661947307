/*
 * Yields one message for each broken rule in the advertisement table. The public Mistakes checks
 * the table as a whole, then passes each row to the private overload and puts the row's place in
 * front of what it finds. Both are iterators, so the checks run only while the caller enumerates,
 * and one row can yield several mistakes.
 */
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Ads.Stage;

/// Checks the game's advertisements, which are puppet plays: each must have the right length and all its texts, and some must be suitable for new players.
sealed class PuppetPlayValidator(ContentReader reader, Rows<Spot> spots) : IContentValidator
{
    const int FewestBeats = 4, MaxBeats = 6, FewestForAll = 4, LongestLine = 70;
    readonly LocalizedTextCatalog english = new(GameLanguages.English, Path.Combine(Path.GetFullPath(reader.Folder), "texts/en"));

    public IEnumerable<string> Mistakes()
    {
        // An empty table passes, but one with three unrestricted advertisements is reported.
        if (spots.Count > 0 && spots.Values.Count(spot => spot.Needs == null) < FewestForAll)
            yield return $"ads/spots.json: at least {FewestForAll} must need nothing";
        foreach (var spot in spots.Values)
            foreach (var mistake in Mistakes(spot)) yield return $"{reader.PlaceOf(spot)}: {mistake}";
    }

    IEnumerable<string> Mistakes(Spot spot)
    {
        if (spot.Beats.Count is < FewestBeats or > MaxBeats) yield return $"has {spot.Beats.Count} beats, not {FewestBeats} to {MaxBeats}";
        // Seconds are floats, so their sum may miss 15 by a rounding error.
        if (Math.Abs(spot.Beats.Sum(step => step.Seconds) - Spot.Length) > .01)
            yield return $"lasts {spot.Beats.Sum(step => step.Seconds)} seconds, not {Spot.Length}";
        if (spot.Cast.DistinctBy(actor => actor.Name).Count() != spot.Cast.Count) yield return "has two players of the same name";
        // A step without On repeats Who here, which keeps null out of the names to look up.
        var named = spot.Beats.SelectMany(step => step.Meanwhile.Keys.Append(step.Who).Append(step.On ?? step.Who));
        foreach (var name in named.Distinct().Where(name => spot.Cast.All(actor => actor.Name != name))) yield return $"\"{name}\" isn't in the cast";
        // A step with Becomes but no On is reported too, because no name equals null.
        if (spot.Beats.Any(step => step.Becomes != null && spot.Cast.All(actor => !actor.IsThing || actor.Name != step.On)))
            yield return "only a thing in \"on\" becomes another one";
        // LineOf returns null for silent steps, and OfType drops those, so only spoken lines and
        // the title need a text.
        foreach (var key in Enumerable.Range(0, spot.Beats.Count).Select(spot.LineOf).Prepend(spot.Title).OfType<string>())
            if (english.Find(key) is not { } line) yield return $"there is no text {key}";
            else if (line.Length > LongestLine) yield return $"{key} is longer than two lines";
    }
}
