using Xunit;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.LongestFirst", "Views.Tests")]

namespace Tests;

/// Journeys in the real program take minutes and mostly wait. Begun last, they would keep the whole run waiting for them.
sealed class LongestFirst : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderBy(collection => !collection.DisplayName.Contains("WholeGame"));
}
