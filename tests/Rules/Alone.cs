using Xunit;

namespace Tests;

/// For tests that change something for the whole process, such as its language: nothing runs beside them.
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;
