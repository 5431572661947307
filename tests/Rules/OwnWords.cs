using System.Runtime.CompilerServices;

namespace Tests;

/// The runner keeps only the first lines of the error output. They are left for the runtime, which says there why it ends.
static class OwnWords
{
    [ModuleInitializer]
    internal static void KeepLogsAway() => Console.SetError(Console.Out);
}
