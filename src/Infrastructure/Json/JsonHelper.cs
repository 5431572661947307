namespace Infrastructure.Json;

/// Reads and writes lists of plain records in the backend's JSON format.
public static class JsonHelper
{
    /// Reads a list from a JSON object in which the backend gives it one of several property names, such as "items" or "rewards". Null if the object contains
    /// no list.
    public static T[]? FromJson<T>(string json)
        => PlainJsonSerializer.Read<GenericJsonWrapper<T>>(json) is { } found
            ? found.items ?? found.characters ?? found.events ?? found.versionRewards ?? found.rewards ?? found.sales
            : null;

    public static IReadOnlyList<T>? FromJsonArray<T>(string jsonArray) => PlainJsonSerializer.Read<T[]>(jsonArray);
    public static string ToJsonArray<T>(IReadOnlyList<T> list) => PlainJsonSerializer.Write(list);

    sealed record GenericJsonWrapper<T>(T[]? characters, T[]? events, T[]? versionRewards, T[]? rewards, T[]? sales, T[]? items);
}
