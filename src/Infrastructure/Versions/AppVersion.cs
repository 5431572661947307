namespace Infrastructure.Versions;

/// The version of the running program, as players read it.
public static class AppVersion
{
    public static string Text { get; } = typeof(AppVersion).Assembly.GetName().Version!.ToString(3);
}
