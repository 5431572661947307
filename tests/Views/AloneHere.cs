using Xunit;

namespace Tests;

/// The test runner looks for a collection's definition in each assembly.
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class AloneHere;
