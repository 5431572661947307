using System.Text.Json;
using System.Text.Json.Nodes;
using Infrastructure.Cloud;

namespace Network;

/// Computes differences of lists that grow at the end and are cut at the start, such as chats, so that only the changes are transferred.
public static class JsonListDiff
{
    const string Gone = "gone", New = "new";

    /// The difference between two lists in JSON format, for sending only the changes. Null if the lists differ in any other way than at their ends.
    public static string? Between(string? before, string? now)
    {
        var (old, present) = (ChildrenOf(before), ChildrenOf(now));
        if (old.Count == 0 || present.Count == 0) return null;
        var start = old.FindIndex(child => child.Key == present[0].Key);
        if (start < 0 || old.Count - start > present.Count) return null;
        for (var i = start; i < old.Count; i++)
            if (old[i] != present[i - start]) return null;
        var news = present.Skip(old.Count - start).Select(child => KeyValuePair.Create(child.Key, (JsonNode?)JsonNode.Parse(child.Json!)));
        return new JsonObject { [Gone] = start, [New] = new JsonObject(news) }.ToJsonString();
    }

    public static string Apply(string? before, string change)
    {
        using var read = JsonDocument.Parse(change);
        var children = ChildrenOf(before).Skip(read.RootElement.GetProperty(Gone).GetInt32())
            .Concat(ChildrenOf(read.RootElement.GetProperty(New).GetRawText()));
        return $"{{{string.Join(',', children.Select(child => $"{JsonSerializer.Serialize(child.Key)}:{child.Json}"))}}}";
    }

    static List<DataSnapshot> ChildrenOf(string? json) => [.. new DataSnapshot("", json).Children()];
}
