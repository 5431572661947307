using Xunit;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.LongestFirst", "Views.Tests")]

namespace Tests;

/// Begun last, what takes a minute or more would keep the whole run waiting for it. Longest of all are the journeys in the real program.
sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] longest = ["WholeGame", "RandomWalkTests", "OpeningTests", "LedgerTests"];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderBy(collection => (uint)Array.FindIndex(longest, collection.DisplayName.Contains));
}
