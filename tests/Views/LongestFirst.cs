using Xunit;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.LongestFirst", "Views.Tests")]

namespace Tests;

/// Starts the slowest tests first, since the whole run would otherwise wait for them. Those that start the real program take the longest.
sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] longest = ["WholeGame", "RandomWalkTests", "OpeningTests", "LedgerTests"];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderBy(collection => (uint)Array.FindIndex(longest, collection.DisplayName.Contains));
}
