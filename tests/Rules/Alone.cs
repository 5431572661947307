using Xunit;

namespace Tests;

/// For tests that change something for the whole process, such as its language. No other test runs at the same time.
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;
