using Xunit;

namespace Tests;

/// Needed in each test assembly, since the test runner looks for the collection there.
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class AloneHere;
