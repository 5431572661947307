using Infrastructure.Storage;

namespace Network;

/// Who plays here, and the token that lets the game in again. Those of before are kept, too, until the server has heard that they are over.
/// All of it in files that only their owner can read.
sealed class SignInStore
{
    readonly JsonFileCache files;
    readonly string entry, past;
    List<SignInResponse> all;

    public SignInStore(IDisk disk, string folder)
    {
        files = new(disk);
        (entry, past) = (Path.Combine(folder, "entry.json"), Path.Combine(folder, "past-entries.json"));
        (Current, all) = (files.Read<SignInResponse>(entry), files.Read<List<SignInResponse>>(past) ?? []);
    }

    public SignInResponse? Current { get; private set; }

    /// The one that opens the door now is never among them.
    public IEnumerable<SignInResponse> Past => all.Where(known => known.Token != Current?.Token);

    public void Keep(SignInResponse? signInResponse)
    {
        if (signInResponse == Current) return;
        if (Current != null) all.Add(Current);
        Current = signInResponse;
        KeepPast(Past);
        files.Write(entry, signInResponse);
    }

    public void Forget(SignInResponse over) => KeepPast(Past.Where(known => known != over));

    void KeepPast(IEnumerable<SignInResponse> known)
    {
        all = [.. known];
        files.Write(past, all.Count > 0 ? all : null);
    }
}
