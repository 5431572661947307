using Infrastructure.Storage;

namespace Network;

/// Stores the signed-in user and his token. Former tokens are kept until the server has invalidated them. All files are readable by their owner only.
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

    /// Former tokens that still must be invalidated. Never contains the current one.
    public IEnumerable<SignInResponse> Past => all.Where(known => known.Token != Current?.Token);

    public void Keep(SignInResponse? signInResponse)
    {
        if (signInResponse == Current) return;
        if (Current != null) all.Add(Current);
        Current = signInResponse;
        KeepPast(Past);
        files.Write(entry, signInResponse);
    }

    public void Forget(SignInResponse expired) => KeepPast(Past.Where(known => known != expired));

    void KeepPast(IEnumerable<SignInResponse> known)
    {
        all = [.. known];
        files.Write(past, all.Count > 0 ? all : null);
    }
}
