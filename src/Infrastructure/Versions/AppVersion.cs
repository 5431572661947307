namespace Infrastructure.Versions;

/// The running program's version, as shown to players.
public static class AppVersion
{
    public static string Text { get; } = typeof(AppVersion).Assembly.GetName().Version!.ToString(3);
}
