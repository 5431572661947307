/*
 * Drives the backend directly through sessions and stores and checks two sides of it: what
 * sessions, queries, listeners and saved versions answer, and how the database file fares under
 * damage, copying, foreign programs and deletion. The first kind runs mostly on an in-memory
 * world, the second on world.db in a temporary folder. xUnit creates a new instance of the class
 * for each test, so neither the world nor the folder is shared between tests. Tests of the file
 * usually close one store before they open the next on the same path, because a second ordinary
 * opening is refused. Backups are made in the background, so the tests wait for their traces on
 * the disk.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Backend;
using Backend.Local;
using Backend.Store;
using Backend.Users;
using Engine;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Wiring;
using Microsoft.Data.Sqlite;
using Tests.Society;
using Xunit;

namespace Tests.Cloud;

/// Tests for the backend alone: its sessions, queries and file.
public sealed class WorldTests : IDisposable
{
    static readonly Dictionary<string, string> noMetadata = [];

    /// <summary>
    /// An in-memory world without simulated players. Tests that need a file, or another kind of
    /// world, make their own Sky beside it.
    /// </summary>
    readonly Sky sky = new(isPeopled: false);
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    /// <summary>
    /// One fixed path per test, so that a test can close a world and open the same file again, and
    /// can find its copies by the prefix world.db.
    /// </summary>
    string FilePath => Path.Combine(folder.FullName, "world.db");

    /// <summary>
    /// xUnit calls this after the test method has returned. By then the stores a test holds in
    /// using variables are closed, which matters where open files can't be deleted.
    /// </summary>
    public void Dispose()
    {
        sky.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_deleted_account_disappears_from_the_records_of_others()
    {
        // Hides the field of the same name, so this test works on a world of its own.
        using var sky = new Sky(isPeopled: false);
        var session = new Session(sky.World, null);
        var id = session.SignInAnonymously().UserId;
        var store = sky.World.Store;
        // The user is put into three kinds of places: as a key, as an element of lists, and as the
        // attacker in somebody else's battle log. The first two lose just the entry, the last
        // loses the whole record.
        sky.World.Transact(() =>
        {
            store.Write("bosses/day", Parse("""{"total":9,"attackers":{"ID":{"damage":5},"rowan":{"damage":4}}}"""));
            store.Write("groups/one", Parse("""{"players":["ID","rowan"],"rows":[{"by":"ID"},{"by":"rowan"}]}"""));
            store.Write("logs/rowan/1", Parse("""{"battle":{"attacker":"ID"}}"""));
        });
        session.DeleteAccount();
        // The total stays 9 although the removed attacker had contributed 5 of it: the deletion
        // takes out the person, not what was achieved together.
        Assert.Equal("""{"total":9,"attackers":{"rowan":{"damage":4}}}""", store.ReadText("bosses/day"));
        Assert.Equal("""{"players":["rowan"],"rows":[{"by":"rowan"}]}""", store.ReadText("groups/one"));
        Assert.Null(store.ReadText("logs/rowan/1"));

        // Puts the real id in place of each ID in the text, which works because the samples have
        // these two capitals nowhere else.
        JsonNode Parse(string json) => JsonNode.Parse(json.Replace("ID", id))!;
    }

    /// Otherwise a game would count it as the server's refusal, and drop what it has to report.
    [Fact]
    public void While_another_program_locks_the_file_a_call_gets_no_answer()
    {
        // The store has to be open before the lock is taken below, since opening a locked file
        // fails by itself.
        using var crowd = new Crowd(1, store: BackendStoreFactory.Open(FilePath));
        using var other = new SqliteConnection($"Data Source={FilePath};Pooling=False");
        other.Open();
        // BeginTransaction takes SQLite's write lock at once, without waiting for a first write.
        // The call below therefore meets a locked file although nothing is changed here.
        using var transaction = other.BeginTransaction();
        Assert.Equal(CloudException.Unavailable, crowd.Call(0, "users-login", ("power", 5)));
    }

    /// <summary>
    /// The titles field stands for one that this version doesn't know. It has to survive being read
    /// into a record and written back, nested objects included.
    /// </summary>
    [Fact]
    public void Fields_of_a_newer_version_stay_in_a_record()
    {
        using var store = BackendStoreFactory.InMemory();
        store.Write("users/rowan", new JsonObject { ["name"] = "Rowan", ["titles"] = new JsonArray("Lord", new JsonObject { ["of"] = "Thornvale" }) });
        // Two changes, so that the second starts from a record that has already been written back
        // once. A field that was merely carried along the first time would be missing after it.
        foreach (var level in (int[])[5, 6]) store.ChangeUser("rowan", record => record.playerLevel = level);
        Assert.Equal("""{"name":"Rowan","playerLevel":6,"titles":["Lord",{"of":"Thornvale"}]}""", store.ReadText("users/rowan"));
        // The public counterpart is derived from the known fields, so the unknown one must not
        // show up there.
        Assert.Equal("""{"name":"Rowan","playerLevel":6}""", store.ReadText("users-public/rowan"));
    }

    /// <summary>
    /// The first user plants the word "secret" in private fields. The second then tries each way to
    /// it: direct reads, queries, listening, writing, files and paths with "..".
    /// </summary>
    [Fact]
    public void A_second_user_gets_at_nothing_private_of_the_first()
    {
        var (first, second, nobody) = (SignUp(), SignUp(), new Session(sky.World));
        var (id, file) = (first.UserId!, $"UserSaveFiles/{first.UserId}/data.sdm");
        first.Put(file, [1], noMetadata);
        first.Call("main-users-updateUserData", """{ "name": "Ansa", "pushToken": "secret", "appsflyerId": "secret" }""");
        sky.World.Transact(() => sky.World.Store.ChangeUser(id, record => record.blockedReason = "secret"));
        // The ids in the body name the first user, but the session decides whose record is
        // changed. Had they counted, the name would now be Bram and the search for Ansa below
        // would fail.
        second.Call("main-users-updateUserData", $$"""{ "name": "Bram", "devUserId": "{{id}}", "userId": "{{id}}" }""");

        // The owner may read the very field that is denied to the second user below, so the denial
        // depends on who asks and not on the path alone.
        Assert.Equal("\"secret\"", first.Read($"users/{id}/blockedReason").Json);
        // These reads are allowed, but their answer is filtered: the name is there and the private
        // fields are left out.
        Assert.All<DatabaseQuery>([$"users/{id}", $"users-public/{id}", new("users", "name", EqualTo: "\"Ansa\""), new("users", "name", StartAt: "\"A\"")], query =>
        {
            Assert.Contains("Ansa", second.Read(query).Json);
            Assert.DoesNotContain("secret", second.Read(query).Json);
        });
        // Here the query itself is refused. Sorting by pushToken is among them because a range
        // search would reveal the hidden value step by step, even if the answer left the field
        // out.
        Assert.All<DatabaseQuery>(
        [
            $"users/{id}/blockedReason", $"users/{id}/pushToken", $"users/prefs/{id}/bells", "users/prefs", "users", $"messages/{id}", $"accounts/{id}", "secrets/seeds", "",
            $"messages/{second.UserId}/../{id}", new($"messages/{id}", "didCollect", EqualTo: "false"), new("users", "pushToken", StartAt: "\"s\""),
        ], query => Denied(() => second.Read(query)));
        // The same for listening, writing and files. A user can't lift his own block either, and a
        // session that isn't signed in can't even read public records.
        Assert.All<Action>(
        [
            () => second.Listen($"users/{id}", _ => { }, _ => { }), () => second.Write($"users/prefs/{id}/bells", true), () => second.Write($"users/{second.UserId}/isBlocked", false),
            () => second.GetBytes(file), () => second.GetMetadata(file), () => second.Put(file, [2], noMetadata), () => second.Delete(file, null),
            () => second.ChangeMetadata(file, noMetadata), () => second.GetBytes($"UserSaveFiles/{second.UserId}/../{id}/data.sdm"), () => nobody.Read($"users-public/{id}"),
        ], Denied);
        // A function called without signing in fails with an error whose message carries code 1,
        // so it is checked apart from the denials above.
        Assert.Contains("\"code\":1", Assert.Throws<CloudException>(() => nobody.Call("main-users-login", "{}")).Message);

        // Assert.Throws wants exactly this exception type, so an action that fails for another
        // reason, such as a missing record, doesn't pass as denied.
        static void Denied(Action action) => Assert.Equal(CloudException.PermissionDenied, Assert.Throws<CloudException>(action).Code);
    }

    /// <summary>
    /// Two accounts ask for the same name in turn. The first gets Ansa, the second Ansa2 instead of
    /// an error.
    /// </summary>
    [Fact]
    public void Whoever_first_comes_with_a_name_that_is_taken_gets_one_like_it()
    {
        foreach (var name in new[] { "Ansa", "Ansa2" })
        {
            var session = SignUp();
            session.Call("main-users-login", """{ "name": "Ansa" }""");
            Assert.Equal($"\"{name}\"", session.Read($"users/{session.UserId}/name").Json);
        }
    }

    /// <summary>
    /// Three entries are expected: null for the value at the start, the name after the first login,
    /// and the error code -3 after signing out. The login that changes just the power, the
    /// rolled-back name and the later one add nothing.
    /// </summary>
    [Fact]
    public void A_listener_hears_what_is_committed_and_new_as_long_as_its_session_may()
    {
        var session = SignUp();
        var id = session.UserId!;
        List<string?> heard = [];
        session.Listen($"users/{id}/name", value => heard.Add(value.Json), error => heard.Add($"{error.Code}"));
        session.Call("main-users-login", """{ "name": "Ansa" }""");
        session.Call("main-users-login", """{ "power": 5 }""");
        // The name is changed inside the transaction before the exception undoes it. A listener
        // that was told at the time of writing, not of the commit, would hear "Undone".
        Assert.Throws<FunctionException>(() => sky.World.Transact(() =>
        {
            Rename("Undone");
            throw FunctionException.NotPermitted("no");
        }));
        Assert.Equal("\"Ansa\"", session.Read($"users/{id}/name").Json);
        session.SignOut();
        sky.World.Transact(() => Rename("Unheard"));
        Assert.Equal([null, "\"Ansa\"", "-3"], heard);

        void Rename(string name) => sky.World.Store.ChangeUser(id, record => record.name = name);
    }

    /// <summary>
    /// Compares the store's answers with LINQ over the same data. The fixed seed makes a failure
    /// repeatable.
    /// </summary>
    [Fact]
    public void Queries_answer_as_a_plain_list_would()
    {
        var (random, session) = (new Random(1), SignUp());
        // The ids are made in ascending order, and OrderBy is stable, so users with equal names
        // stay in the order of their ids. The store has to break ties in the same way.
        var users = Enumerable.Range(0, 200).Select(number => (Id: $"u{number:000}", Name: Word(), Level: random.Next(10))).ToList();
        sky.World.Transact(() => users.ForEach(user => sky.World.Store.ChangeUser(user.Id, record => (record.name, record.playerLevel) = (user.Name, user.Level))));
        // Adds a value called name below users/prefs. The expected lists hold the 200 users alone,
        // so it must not turn up as a hit.
        session.Write($"users/prefs/{session.UserId}/name", true);

        for (var round = 0; round < 100; round++)
        {
            var (name, level, limit) = (Word(), random.Next(10), random.Next(1, 6));
            var (text, byName) = (JsonSerializer.Serialize(name), users.OrderBy(user => user.Name, StringComparer.Ordinal));
            // The limit really cuts: about a third of the 200 names have one character, which
            // makes some nine or ten users for each of the seven characters, against a limit of 5
            // at most.
            Assert.Equal(byName.Where(user => user.Name == name).Take(limit).Select(user => user.Id), Hits(new("users", "name", EqualTo: text, LimitToFirst: limit)));
            Assert.Equal(byName.Where(user => string.CompareOrdinal(user.Name, name) >= 0).Take(limit).Select(user => user.Id),
                Hits(new("users", "name", StartAt: text, LimitToFirst: limit)));
            Assert.Equal(users.Where(user => user.Level == level).Take(limit).Select(user => user.Id), Hits(new("users", "playerLevel", EqualTo: $"{level}", LimitToFirst: limit)));
        }

        // One to three characters, chosen to upset SQL, LIKE patterns and JSON. None lies outside
        // the Basic Multilingual Plane, so ordinal comparison in .NET gives the same order as
        // comparing UTF-8 bytes.
        string Word() => new(random.GetItems("aB'\"%ä竜".AsSpan(), random.Next(1, 4)));
        IEnumerable<string> Hits(DatabaseQuery query) => session.Read(query).Children().Select(hit => hit.Key);
    }

    /// <summary>
    /// What stays is the union of the last three versions and the newest version of each of the
    /// last three days played, where the day comes from the metadata of the upload and not from the
    /// clock.
    /// </summary>
    [Fact]
    public void The_last_three_versions_stay_and_one_of_each_of_three_days_also_of_what_is_deleted()
    {
        var session = SignUp();
        var (own, path) = ($"UserSaveFiles/{session.UserId}", $"UserSaveFiles/{session.UserId}/data.sdm");
        // Integer division puts versions 1 to 3 on day 0, 4 to 7 on day 1, and so on, up to 16 to
        // 19 on day 4 and 20 on day 5.
        for (byte version = 1; version <= 20; version++) Put(version, day: version / 4);
        // 20, 19 and 18 are the last three. The newest of days 5, 4 and 3 are 20, 19 and 15, so 15
        // is the one that stays for its day alone.
        Assert.Equal([20, 19, 18, 15], Left());
        Put(21, day: 5);
        Put(22, day: 5);
        // Day 5 is now represented by 22, while 20 stays as one of the last three. 19 and 15 still
        // stand for days 4 and 3.
        Assert.Equal([22, 21, 20, 19, 15], Left());
        session.ChangeMetadata(path, new Dictionary<string, string> { ["new"] = "too" });
        // Changing metadata raises the generation from 22 to 23 and merges: the day played is
        // still there beside the new entry.
        Assert.Equal((23, 2), (session.GetMetadata(path).Generation, session.GetMetadata(path).Custom.Count));

        session.Delete(path, null);
        Assert.Equal(CloudException.ObjectNotFound, Assert.Throws<CloudException>(() => session.GetBytes(path)).Code);
        // The deleted file can't be read any more, but its versions remain. 22 is listed once, so
        // the change of metadata has added no further version.
        Assert.Equal([22, 21, 20, 19, 15], Left());
        // The deletion took generation 24, so numbers go on rising and aren't used again after a
        // file is deleted.
        Assert.Equal(25, Put(23, day: 6).Generation);
        // Day 6 pushes out day 3 and with it version 15. Version 20 goes too, being neither among
        // the last three nor the newest of day 5.
        Assert.Equal([23, 22, 21, 19], Left());

        ObjectMetadata Put(byte version, int day) => session.Put(path, [version], new Dictionary<string, string> { [ObjectMetadata.DaysPlayed] = $"{day}" });
        // Each upload consists of a single byte, its version number, so the first byte tells which
        // versions are left, newest first.
        IEnumerable<int> Left() => sky.World.Store.Versions(own).Select(version => (int)version.Bytes[0]);
    }

    /// Whoever is counted too high, as by former versions, is counted anew when he reaches the limit.
    [Fact]
    public void What_is_counted_for_a_user_is_what_is_there()
    {
        using var peopled = new Sky();
        // The limit of 1,000,000 bytes is low enough that the upload at the end can't fit beside
        // what the calls below have stored.
        var session = new Session(peopled.World, new() { StoredBytes = 1_000_000 });
        var path = $"stored/{session.SignInAnonymously().UserId}";
        session.Call("main-users-login", """{ "name": "Ansa", "playerLevel": 20, "power": 10000 }""");
        for (var look = 0; look < 50; look++) session.Call("main-ruzori-battle-generatePotential", """{ "count": 10 }""");
        // The count as it was kept up call by call. It is compared below with a count made anew
        // from the records.
        var counted = Counted();
        // Puts the count far above the limit, so that the next write reaches the limit and has to
        // count again.
        peopled.World.Transact(() => peopled.World.Store.Write(path, 64_000_000));
        session.Write($"users/prefs/{session.UserId}/bells", true);

        // The two may differ a little, among other things because the preference was written in
        // between. A count that had stayed at 64,000,000 would fail clearly.
        Assert.True(Math.Abs(counted - Counted()) < 2000, $"{counted} bytes were counted, and {Counted()} are there");
        Assert.Throws<CloudException>(() => session.Put($"UserSaveFiles/{session.UserId}/data.sdm", new byte[1_000_000], noMetadata));

        long Counted() => (long)peopled.World.Store.Read(path)!;
    }

    /// Sends a message on each of six days. The daily backup is made in a day's first hours, so the message is only in the next one.
    [Theory]
    [InlineData("none", 6)]
    [InlineData("cut", 5)]
    [InlineData("overwritten", 5)]
    [InlineData("empty page", 5)]
    [InlineData("flipped bit", 5)]
    [InlineData("lost", 5)]
    [InlineData("overwritten, as the last copy", 4)]
    [InlineData("overwritten, as all copies", 0)]
    public void A_damaged_world_goes_on_from_its_newest_sound_copy_and_a_servers_is_left_to_whoever_runs_it(string damage, int letters)
    {
        // The clock of each new Sky starts on the same day, so adding the loop's number gives six
        // successive days. The backup of day n holds the n letters sent before it.
        for (var day = 0; day < 6; day++)
        {
            using var world = new Sky(BackendStoreFactory.Open(FilePath), isPeopled: false);
            world.Clock.Now += TimeSpan.FromDays(day);
            world.World.SimulatePlayers();
            // The letter must wait until the copy exists. Sent earlier it could get into that
            // day's copy, and the expected numbers would be wrong.
            Assert.True(SpinWait.SpinUntil(() => folder.GetFiles($"world.db.copy-*.{world.Clock.Now:yyyy-MM-dd}T*").Length > 0, TimeSpan.FromSeconds(20)));
            world.World.Transact(() => world.World.Store.SendInboxMessage("somebody", $"{day}", new() { ["infoPath"] = new string('x', 90_000) }, 0));
        }
        var copies = folder.GetFiles("world.db.copy-*").Select(copy => copy.FullName).Order().ToList();
        // Of six copies the last four remain, those of days 2 to 5, and they hold 2, 3, 4 and 5
        // letters.
        Assert.Equal(4, copies.Count);
        var bytes = File.ReadAllBytes(FilePath);
        if (damage.StartsWith("overwritten")) new Random(1).NextBytes(bytes);
        if (damage == "empty page") bytes.AsSpan(4096 * 3, 4096).Clear();
        // Turns the first x of a letter into y. JSON and page structure stay valid, so the damage
        // can't be noticed by parsing alone.
        if (damage == "flipped bit") bytes[bytes.AsSpan().IndexOf("xxxxx"u8)] ^= 1;
        // The cut takes off the last 4096 bytes. A lost world is a file of zero bytes, which
        // SQLite by itself would take for a new, empty database.
        File.WriteAllBytes(FilePath, damage switch { "cut" => bytes[..^4096], "lost" => [], _ => bytes });
        var lostCopies = damage switch { "overwritten, as the last copy" => 1, "overwritten, as all copies" => 4, _ => 0 };
        foreach (var copy in copies.TakeLast(lostCopies)) File.WriteAllBytes(copy, bytes);

        // OpenIntact reports the damage and names the newest sound copy, but replaces nothing, so
        // Open still finds the damaged file below. The copy with n letters has index n - 2: 5
        // letters mean copies[3], 4 mean copies[2]. Without a sound copy the name is null.
        if (damage == "none") BackendStoreFactory.OpenIntact(FilePath).Dispose();
        else Assert.Equal(letters == 0 ? null : copies[letters - 2], Assert.Throws<CorruptStoreException>(() => BackendStoreFactory.OpenIntact(FilePath)).Copy);
        using var again = BackendStoreFactory.Open(FilePath);
        Assert.Equal(letters, again.Children("messages/somebody").Count);
        // Open keeps the damaged file under another name instead of overwriting it, and leaves no
        // such file when nothing was wrong.
        Assert.Equal(damage != "none", File.Exists($"{FilePath}.damaged-1"));
        if (OperatingSystem.IsWindows()) return;
        // The world, its copies and the file put aside hold the data of players, so all of them
        // must be readable for their owner alone.
        foreach (var file in folder.GetFiles("world.db*")) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, file.UnixFileMode);
    }

    /// <summary>
    /// A further table, or the statistics that ANALYZE stores, leaves the known tables as they are.
    /// A further column in node changes one of them, so the file is refused.
    /// </summary>
    [Theory]
    [InlineData("CREATE TABLE more (key TEXT); ANALYZE", true)]
    [InlineData("ALTER TABLE node ADD COLUMN more TEXT", false)]
    public void A_world_of_a_newer_version_is_opened_if_its_tables_are_the_same_and_otherwise_left_alone(string change, bool isOpened)
    {
        using (var store = BackendStoreFactory.Open(FilePath)) Send(store, "hello");
        using (var newer = new SqliteConnection($"Data Source={FilePath};Pooling=False"))
        {
            newer.Open();
            new SqliteCommand(change, newer).ExecuteNonQuery();
        }
        if (isOpened) BackendStoreFactory.Open(FilePath).Dispose();
        else Assert.Throws<NewerStoreException>(() => BackendStoreFactory.Open(FilePath));
        // In both cases the file counts as sound: being newer must not lead to its being put aside
        // and replaced by a copy.
        Assert.Empty(folder.GetFiles("world.db.damaged*"));
    }

    [Fact]
    public void A_world_that_can_only_be_read_is_not_called_damaged()
    {
        if (OperatingSystem.IsWindows() || Environment.IsPrivilegedProcess) return;                         // root may write to any file
        using (var store = BackendStoreFactory.Open(FilePath)) Send(store, "hello");
        File.SetUnixFileMode(FilePath, UnixFileMode.UserRead);
        Assert.Throws<UnauthorizedAccessException>(() => BackendStoreFactory.Open(FilePath));
        // The permission is given back before the world is opened again, to show that the failed
        // attempt has left the letter where it was.
        File.SetUnixFileMode(FilePath, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        using var again = BackendStoreFactory.Open(FilePath);
        Assert.Single(again.Children("messages/somebody"));
    }

    /// <summary>
    /// The copy holds one letter and the world two, so the number of letters tells which of them is
    /// in place.
    /// </summary>
    [Fact]
    public void A_restored_copy_puts_the_present_world_aside_and_can_be_undone()
    {
        var copy = $"{FilePath}.copy-mine";
        using (var store = BackendStoreFactory.Open(FilePath))
        {
            Send(store, "before");
            store.CopyTo(copy);
            Send(store, "after");
        }
        // Restore returns the path where the present world was put. The store has been closed
        // before, at the end of its block.
        var former = StoreBackups.Restore(FilePath, copy)!;
        Assert.Equal(1, Letters());
        File.WriteAllBytes(copy, File.ReadAllBytes(copy)[..^4096]);
        // A copy that is cut short or missing is refused before the present world is touched, so
        // there is still one letter afterwards.
        Assert.Throws<CorruptStoreException>(() => StoreBackups.Restore(FilePath, copy));
        Assert.Throws<FileNotFoundException>(() => StoreBackups.Restore(FilePath, $"{copy}s"));
        Assert.Equal(1, Letters());
        // Going back puts the restored world aside in its turn, under a new name, as the former
        // one is the very file being restored.
        Assert.NotEqual(former, StoreBackups.Restore(FilePath, former));
        Assert.Equal(2, Letters());

        // Opens and closes the store on each call, so that no open store is in the way of the next
        // Restore.
        int Letters()
        {
            using var store = BackendStoreFactory.OpenIntact(FilePath);
            return store.Children("messages/somebody").Count;
        }
    }

    /// A file that is copied over keeps its identity on the disk; one that is moved gets another.
    [Theory]
    [InlineData("removed", 4)]
    [InlineData("copied over", 1)]
    [InlineData("moved over", 1)]
    public async Task A_world_whose_file_is_taken_away_promises_nothing_more_and_spoils_no_other(string action, int letters)
    {
        if (OperatingSystem.IsWindows()) return;                                                            // prevents deleting open files
        var (other, away) = (Path.Combine(folder.FullName, "other.db"), Path.Combine(folder.FullName, "away.db"));
        using (var store = BackendStoreFactory.Open(other)) Send(store, "hello");
        using (var store = BackendStoreFactory.Open(FilePath))
        {
            foreach (var key in (string[])["one", "two", "three", "four"]) Send(store, key);
            // Waits until the four letters are on the disk, so that what happens to the file
            // afterwards can't be blamed on unfinished writing.
            await store.Flushed;
            Assert.False(store.IsLost);
            // After the move the store still holds the same file under another name. In the other
            // two cases its path leads to the contents of a different world with one letter.
            if (action == "removed") File.Move(FilePath, away);
            else if (action == "moved over") File.Move(other, FilePath, overwrite: true);
            else File.WriteAllBytes(FilePath, File.ReadAllBytes(other));
            Assert.True(store.IsLost);
            // Whoever waits for his data to be stored gets an error, instead of a promise about a
            // file that is no longer the world's.
            await Assert.ThrowsAsync<IOException>(() => store.Flushed);
        }
        // The file that was moved away has no log beside it, so all four letters must be in the
        // file itself. The foreign world must still have its one letter: closing the lost store
        // may not write anything into it.
        using var left = BackendStoreFactory.OpenIntact(action == "removed" ? away : FilePath);
        Assert.Equal(letters, left.Children("messages/somebody").Count);
    }

    [Fact]
    public void The_last_copies_and_one_of_each_day_stay_whatever_the_clock_says()
    {
        using var world = new Sky(BackendStoreFactory.Open(FilePath), isPeopled: false);
        File.Copy(FilePath, $"{FilePath}.2026-05-03");                                                      // the former name of backups
        File.Copy(FilePath, $"{FilePath}.copy-mine");
        // The fifth copy displaces the first. The old backup stays because it is the one of
        // another day.
        Pass(5, hours: 1, "2026-05-03", "copy-000002", "copy-000003", "copy-000004", "copy-000005");
        // Fifty minutes after the last copy none is due yet. One made here would get number 6 and
        // shift the numbers expected below.
        world.Clock.Now += TimeSpan.FromMinutes(50);
        world.World.SimulatePlayers();                                                                                 // too early for the next backup
        // The clock jumps back 200 days, yet the new copy counts as the newest: the running number
        // decides, not the date.
        Pass(1, hours: -24 * 200, "2026-05-03", "copy-000003", "copy-000004", "copy-000005", "copy-000006");
        // Copies 7 to 10 are dated months before 2026-05-03 and still displace it. Sorting by date
        // would have dropped the new ones instead.
        Pass(4, hours: 24, "copy-000007", "copy-000008", "copy-000009", "copy-000010");

        void Pass(int times, int hours, params string[] left)
        {
            for (var i = 0; i < times; i++)
            {
                var newest = Names().Last();
                world.Clock.Now += TimeSpan.FromHours(hours);
                world.World.SimulatePlayers();
                // The copy is made in the background, so each round waits for a new name before
                // the clock moves on.
                Assert.True(SpinWait.SpinUntil(() => Names().Last() != newest, TimeSpan.FromSeconds(20)));
            }
            // Old copies also disappear with a delay. The result is ignored on purpose, because
            // the assertion that follows shows both lists if the time runs out.
            SpinWait.SpinUntil(() => Names().SequenceEqual(left), TimeSpan.FromSeconds(20));
            Assert.Equal(left, Names());
        }

        // Takes the third part of the file name, the running number or the old date. In ordinal
        // order digits come before letters, so the old backup is first and the highest number
        // last. The copy made by hand is left out here, since it has no number.
        List<string> Names() => [.. folder.GetFiles("world.db.*-*").Select(file => file.Name.Split('.')[2]).Where(name => name != "copy-mine").Order(StringComparer.Ordinal)];
    }

    /// The first damage makes the JSON invalid, the second makes the name differ from the index.
    [Theory]
    [InlineData("\"name\":\"Ansa", 0, 2)]
    [InlineData("Ansa", 3, 1)]
    public void A_record_that_is_damaged_while_the_world_is_open_harms_only_itself(string text, int index, byte bit)
    {
        var ids = new List<string>();
        using (var before = new Sky(BackendStoreFactory.Open(FilePath), isPeopled: false))
        {
            foreach (var name in (string[])["Ansa", "Bram", "Cyra"])
            {
                var session = new Session(before.World);
                ids.Add(session.SignInAnonymously().UserId);
                before.World.Transact(() => before.World.Store.ChangeUser(ids[^1], record => (record.name, record.playerLevel) = (name, 5)));
            }
        }
        // Opened before the damage is done, so no check at opening can find it. The store meets it
        // while reading.
        using var world = new Sky(BackendStoreFactory.Open(FilePath), isPeopled: false);
        var bytes = File.ReadAllBytes(FilePath);
        // In the first case the opening quote (0x22) becomes a space (0x20), in the second the
        // last letter of Ansa (0x61) becomes a backtick (0x60).
        bytes[bytes.AsSpan().IndexOf(Encoding.UTF8.GetBytes(text)) + index] ^= bit;
        // Writes into the existing file, which the store keeps open, and therefore has to share it
        // for reading and writing.
        using (var disk = File.OpenHandle(FilePath, FileMode.Open, FileAccess.Write, FileShare.ReadWrite)) RandomAccess.Write(disk, bytes, 0);
        using var other = new SqliteConnection($"Data Source={FilePath};Pooling=False");
        other.Open();
        new SqliteCommand("PRAGMA user_version = 1", other).ExecuteNonQuery();                              // a change by another process discards the cache

        var store = world.World.Store;
        var matching = new Session(world.World);
        matching.SignInAnonymously();
        matching.DeleteAccount();                                                                            // reads the records of all users
        // The damaged record is passed over in both cases, and the other two are found as before.
        Assert.Equal(["Bram", "Cyra"], store.ChildrenBy("users", "playerLevel", "5").Select(user => (string?)user.Parse()["name"]).Order());
        // Changing the damaged record must work as well. It is written anew and can then be found
        // by its level like the others.
        foreach (var id in ids) world.World.Transact(() => store.ChangeUser(id, record => record.playerLevel = 6));
        Assert.Equal(3, store.ChildrenBy("users", "playerLevel", "6").Count);
    }

    [Fact]
    public void A_deleted_account_leaves_no_byte_in_the_file()
    {
        // Not in a using declaration, because the world must be closed before the files are read
        // at the end.
        var onDisk = new Sky(BackendStoreFactory.Open(FilePath), isPeopled: false);
        var session = new Session(onDisk.World);
        var id = session.SignInAnonymously().UserId;
        session.Call("main-users-login", """{ "name": "Forgotten" }""");
        session.Call("main-chats-addChatMessage", """{ "channel": "global", "group": "main", "text": "Forgotten" }""");
        session.Call("main-promos-redeemPromoCode", """{ "code": "GIFT" }""");
        // Seven uploads of 18,000 bytes each, so that old versions are displaced while the account
        // still exists, and 700 summons with serials from 0 to 699.
        for (var i = 0; i < 7; i++)
        {
            session.Put($"UserSaveFiles/{id}/data.sdm", Encoding.ASCII.GetBytes(string.Concat(Enumerable.Repeat("Forgotten", 2000))), noMetadata);
            session.Call("main-summon-performSummons", $$"""{ "summons": [{{string.Join(',', Enumerable.Range(100 * i, 100).Select(serial =>
                $$"""{ "summonId": 1, "summonSerial": {{serial}}, "summonedHeroId": 1, "extraHeroId": 0, "summonedHeroRarity": 1 }"""))}}] }""");
            for (var other = 0; other < 10; other++) new Session(onDisk.World).SignInAnonymously();          // so that other records are stored in between
        }
        // 7919 and 2000 have no common factor, so each number below 2000 occurs once, in scattered
        // order. Every third path contains the id, and the tails of 0 to 399 characters vary the
        // length.
        onDisk.World.Transact(() =>
        {
            // SQLite often moves records of different lengths to other pages, and leaves copies behind
            for (var i = 0; i < 2000; i++)
                onDisk.World.Store.Write($"gifts/{i * 7919 % 2000}/{(i % 3 == 0 ? id : "another")}/{new string('x', i * 31 % 400)}", new JsonObject());
        });
        session.DeleteAccount();
        // Each step does a part of the cleaning and returns true when nothing is left to do.
        // Without it, deleted content could still lie in free parts of the file.
        while (!onDisk.World.ScrubStep()) { }
        onDisk.Dispose();
        // Latin1 turns each byte into one character, so plain text is found anywhere in a binary
        // file. The search covers all files in the folder, not just the database.
        Assert.All(folder.GetFiles(), file => Assert.DoesNotMatch($"Forgotten|{id}", File.ReadAllText(file.FullName, Encoding.Latin1)));
    }

    [Fact]
    public void A_world_from_before_keeps_what_it_has_and_gives_its_room_back_little_by_little_from_now_on()
    {
        using (var old = new SqliteConnection($"Data Source={FilePath};Pooling=False"))
        {
            old.Open();
            // Builds a world with the tables of a former version by hand, and one letter by which
            // to tell that opening has kept the contents.
            new SqliteCommand("""
                CREATE TABLE node (path TEXT PRIMARY KEY, parent TEXT NOT NULL, json TEXT NOT NULL);
                CREATE INDEX node_by_name ON node (parent, json_extract(json, '$.name'), path);
                CREATE TABLE object (path TEXT NOT NULL, generation INTEGER NOT NULL, metadata TEXT, bytes BLOB, PRIMARY KEY (path, generation));
                CREATE TABLE seen (kind TEXT NOT NULL, key TEXT NOT NULL, PRIMARY KEY (kind, key)) WITHOUT ROWID;
                INSERT INTO node VALUES ('messages/somebody/a', 'messages/somebody', '{}');
                """, old).ExecuteNonQuery();
        }
        using (var store = BackendStoreFactory.Open(FilePath)) Assert.Single(store.Children("messages/somebody"));
        using var world = new Sky(BackendStoreFactory.Open(FilePath), isPeopled: false);
        var session = new Session(world.World);
        var id = session.SignInAnonymously().UserId;
        session.Put($"UserSaveFiles/{id}/data.sdm", new byte[5_000_000], noMetadata);
        session.DeleteAccount();
        // Starts at 1 to count the last step too, the one that returns true. More than one means
        // that the room of the 5,000,000 bytes isn't given back in a single long step.
        var bites = 1;
        while (!world.World.ScrubStep()) bites++;
        Assert.True(bites > 1);
    }

    [Fact]
    public void A_letter_that_another_program_writes_is_heard()
    {
        using Sky game = new(BackendStoreFactory.Open(FilePath)), tool = new(BackendStoreFactory.OpenBeside(FilePath));
        // Game and tool have the same file open in one process, which works because the tool uses
        // OpenBeside. Open would refuse the second time.
        var session = new Session(game.World);
        var id = session.SignInAnonymously().UserId;
        var letters = 0;
        session.Listen(new($"messages/{id}", "didCollect", EqualTo: "false"), all => letters = all.Children().Count, _ => { });
        game.World.CheckExternalChanges();
        tool.World.Transact(() => tool.World.Store.SendInboxMessage(id, "hello", new JsonObject(), 0));
        // The letter was committed through the other store, so the game has no call of its own
        // that could tell the listener. This check has to find it.
        game.World.CheckExternalChanges();
        Assert.Equal(1, letters);
    }

    /// The world moves its log while the command is open, so that the file has changed when the command ends.
    [Fact]
    public void Commands_beside_an_open_world_leave_its_file_and_log_alone()
    {
        using (var store = BackendStoreFactory.Open(FilePath))
        {
            Send(store, "first");
            for (var number = 0; number < 3; number++)
            {
                using var command = BackendStoreFactory.OpenBeside(FilePath);
                Send(command, $"{number}");
                var size = new FileInfo(FilePath).Length;
                // 5 MiB are enough to make the world move its log into the file, which the next
                // line recognises by the growing size. The command is still open then and closes
                // at the end of the round.
                store.Transact(() => store.PutObject($"{number}", new byte[5 << 20], noMetadata));
                Assert.True(SpinWait.SpinUntil(() => new FileInfo(FilePath).Length > size, TimeSpan.FromSeconds(20)));
            }
            Send(store, "last");
            // SQLite removes the log when the last connection to a file closes. The end of a
            // command must not count as that, because the world is still writing to it.
            Assert.True(File.Exists($"{FilePath}-wal"));
            Assert.True(SpinWait.SpinUntil(() => !store.IsLost, TimeSpan.FromSeconds(1)));
        }
        using var again = BackendStoreFactory.OpenIntact(FilePath);
        // The letters are first, 0, 1, 2 and last, so neither the world's nor the commands'
        // letters have got lost.
        Assert.Equal(5, again.Children("messages/somebody").Count);
    }

    /// <summary>
    /// Two kinds of holders: a foreign transaction makes SQLite report the lock, while a store that
    /// is already open leads to an IOException. Neither may be taken for damage.
    /// </summary>
    [Fact]
    public void A_file_that_another_program_holds_is_not_opened()
    {
        BackendStoreFactory.Open(FilePath).Dispose();
        using var holder = new SqliteConnection($"Data Source={FilePath};Pooling=False");
        holder.Open();
        using (holder.BeginTransaction()) Assert.Throws<SqliteException>(() => BackendStoreFactory.Open(FilePath));
        using (BackendStoreFactory.Open(FilePath)) Assert.Throws<IOException>(() => BackendStoreFactory.Open(FilePath));
        // The holder is still connected here but has no transaction any more, so a mere connection
        // doesn't prevent opening.
        BackendStoreFactory.Open(FilePath).Dispose();
    }

    /// <summary>
    /// The file is missing in two ways: either opening it failed, or it was opened and another
    /// program has locked it since.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Without_its_file_the_game_is_offline_but_its_player_is_signed_in_and_may_watch_plays(bool isHeld)
    {
        // Has to come before the transaction below, which would make the opening itself fail.
        using var file = isHeld ? BackendStoreFactory.Open(FilePath) : null;
        using var holder = new SqliteConnection($"Data Source={FilePath};Pooling=False");
        holder.Open();
        using var hold = isHeld ? holder.BeginTransaction() : null;
        var (settings, loop, container) = (new SettingsStore(), new FrameLoop(), new Container("Game"));
        using var device = DeviceSettings.Replace(settings);
        // The stored id is all that is known of the player here, and it is enough for CurrentUser
        // without any answer from the world.
        settings.SetString("userid", "somebody");
        container.BindInstance<ITimeProvider>(sky.Clock);
        using var cloud = new LocalCloud(container, loop, file != null ? Task.FromResult(file) : Task.FromException<BackendStore>(new IOException("No space left")));
        var (check, upload, values) = (cloud.CheckDependencies(), cloud.Put("UserSaveFiles/somebody/data.sdm", [1], null), cloud.Fetch(TimeSpan.Zero));
        // Runs what the calls above have posted to the loop, so that the tasks are finished when
        // they are looked at.
        loop.FinishPosted();

        // The upload has to fail rather than wait or seem to succeed, whereas the check of
        // dependencies succeeds without the file.
        Assert.True(check.IsCompletedSuccessfully && upload.IsFaulted);
        Assert.Equal("true", (await values)["enable_early_ads"]);
        Assert.Equal(("somebody", NetworkReachability.NotReachable), (cloud.CurrentUser?.UserId, cloud.Reachability));
    }

    /// <summary>
    /// The recipient is the same for all tests, so the number of children of messages/somebody
    /// tells how much of a world has survived. Each letter of a world needs its own key.
    /// </summary>
    static void Send(BackendStore store, string key) => store.Transact(() => store.SendInboxMessage("somebody", key, new JsonObject(), 0));

    /// <summary>
    /// Gives each caller a new anonymous account in the shared in-memory world. It has no name
    /// until the test logs in or sets one.
    /// </summary>
    Session SignUp()
    {
        var session = new Session(sky.World);
        session.SignInAnonymously();
        return session;
    }
}
