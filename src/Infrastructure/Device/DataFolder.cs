namespace Infrastructure.Device;

/// Where the program keeps what must outlive it.
public static class DataFolder
{
    public static string Default { get; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Thornvale");
}
