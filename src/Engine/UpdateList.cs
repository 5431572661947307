namespace Engine;

/// Calls its members in the order in which they were added. Members can be added and removed while the others are being called.
sealed class UpdateList<T>(Action<T> call, Action<Exception> report) where T : class
{
    readonly List<T?> members = [];
    readonly Dictionary<T, int> places = [];

    public void Add(T member)
    {
        if (places.TryAdd(member, members.Count)) members.Add(member);
    }

    public void Remove(T member)
    {
        if (places.Remove(member, out var index)) members[index] = null;
    }

    public void Pass()
    {
        var count = members.Count;                                // members added now are called in the next pass
        for (var i = 0; i < count; i++)
        {
            if (members[i] is not { } member) continue;
            try { call(member); }
            catch (Exception e) { report(e); }
        }
        if (places.Count < members.Count) CloseGaps();
    }

    public void Clear()
    {
        members.Clear();
        places.Clear();
    }

    void CloseGaps()
    {
        members.RemoveAll(m => m is null);
        for (var i = 0; i < members.Count; i++) places[members[i]!] = i;
    }
}
