namespace Infrastructure.Json;

/// Lists of plain records, as the backend takes and sends them.
public static class JsonHelper
{
    /// The list may stand under any of the names that the backend uses; null where there is none.
    public static T[]? FromJson<T>(string json)
        => PlainJsonSerializer.Read<GenericJsonWrapper<T>>(json) is { } found
            ? found.items ?? found.characters ?? found.events ?? found.versionRewards ?? found.rewards ?? found.sales
            : null;

    public static IReadOnlyList<T>? FromJsonArray<T>(string jsonArray) => PlainJsonSerializer.Read<T[]>(jsonArray);
    public static string ToJsonArray<T>(IReadOnlyList<T> list) => PlainJsonSerializer.Write(list);

    sealed record GenericJsonWrapper<T>(T[]? characters, T[]? events, T[]? versionRewards, T[]? rewards, T[]? sales, T[]? items);
}
