using Engine.Platform;
using Infrastructure.Logging;

/// Shows why the game can't start, for players who have no terminal.
static class StartupErrorDialog
{
    public static void Show(string text, string title = "Thornvale")
    {
        DefaultLogFormatter.Write(Console.Error, text);
        Window.Alert(title, text);
    }
}
