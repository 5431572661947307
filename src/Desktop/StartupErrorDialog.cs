using Engine.Platform;
using Infrastructure.Logging;

/// Why the game doesn't start. Who has clicked its icon has no terminal to read it from.
static class StartupErrorDialog
{
    public static void Tell(string text, string title = "Thornvale")
    {
        DefaultLogFormatter.Write(Console.Error, text);
        Window.Alert(title, text);
    }
}
