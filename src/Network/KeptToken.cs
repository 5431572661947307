using Infrastructure.Storage;

namespace Network;

/// Who plays here, and the token that lets the game in again. Those of before are kept, too, until the server has heard that they are over.
/// All of it in files that only their owner can read.
sealed class KeptToken
{
    readonly KeptFiles files;
    readonly string entry, past;
    List<Admission> all;

    public KeptToken(IDisk disk, string folder)
    {
        files = new(disk);
        (entry, past) = (Path.Combine(folder, "entry.json"), Path.Combine(folder, "past-entries.json"));
        (Admission, all) = (files.Read<Admission>(entry), files.Read<List<Admission>>(past) ?? []);
    }

    public Admission? Admission { get; private set; }

    /// The one that opens the door now is never among them.
    public IEnumerable<Admission> Past => all.Where(known => known.Token != Admission?.Token);

    public void Keep(Admission? admission)
    {
        if (admission == Admission) return;
        if (Admission != null) all.Add(Admission);
        Admission = admission;
        KeepPast(Past);
        files.Write(entry, admission);
    }

    public void Forget(Admission over) => KeepPast(Past.Where(known => known != over));

    void KeepPast(IEnumerable<Admission> known)
    {
        all = [.. known];
        files.Write(past, all.Count > 0 ? all : null);
    }
}
