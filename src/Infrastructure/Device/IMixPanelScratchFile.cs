namespace Infrastructure.Device;

/// What the analytics client remembers, under keys. Any thread may call it.
public interface IMixPanelScratchFile
{
    bool HasKey(string key);
    string GetString(string key, string defaultValue = "");
    int GetInt(string key, int defaultValue = 0);
    void SetString(string key, string value);
    void SetInt(string key, int value);
    void DeleteKey(string key);

    /// Leaves out what is older and begins with one of the prefixes.
    void Load(TimeSpan discardOlderThan, string[] prefixesToDiscard, string? filePath = null);
    void Save(string? filePath = null);

    /// Forgets everything, on the disk as well.
    void Delete();
}
