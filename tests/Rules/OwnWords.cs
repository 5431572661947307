using System.Runtime.CompilerServices;

namespace Tests;

/// The test runner keeps only the first lines of the error output. They are reserved for the runtime, which prints there why it ends.
static class OwnWords
{
    [ModuleInitializer]
    internal static void KeepLogsAway() => Console.SetError(Console.Out);
}
