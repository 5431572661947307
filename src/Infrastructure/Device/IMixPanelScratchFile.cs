namespace Infrastructure.Device;

/// The values that the analytics client stores on this device. Thread-safe.
public interface IMixPanelScratchFile
{
    bool HasKey(string key);
    string GetString(string key, string defaultValue = "");
    int GetInt(string key, int defaultValue = 0);
    void SetString(string key, string value);
    void SetInt(string key, int value);
    void DeleteKey(string key);

    /// Loads the stored analytics values. Drops those that are older than discardOlderThan and whose keys begin with one of the prefixes.
    void Load(TimeSpan discardOlderThan, string[] prefixesToDiscard, string? filePath = null);
    void Save(string? filePath = null);

    /// Deletes all stored analytics values, and the file that contains them.
    void Delete();
}
