using Game.Saves;

namespace Game.CloudSaves.Linking;

/// Finds and records the users to whom a save has belonged, oldest first.
public static class SaveOwnership
{
    /// The owners of a save. If none is recorded, the user who was signed in last.
    public static IReadOnlyList<string> GetOwnerUids(PlayerSaveData? saveData, string? lastSignedInUid = null)
    {
        var owners = saveData?.playerData.userIDsHistory.FindAll(uid => !string.IsNullOrEmpty(uid)) ?? [];
        return owners.Count == 0 && saveData != null && !string.IsNullOrEmpty(lastSignedInUid) ? [lastSignedInUid] : owners;
    }

    /// Adds a user as the latest owner of a save. True if the list has changed.
    public static bool RecordSignIn(List<string> history, string uid)
    {
        if (uid == "" || history.LastOrDefault() == uid) return false;
        history.Remove(uid);
        history.Add(uid);
        return true;
    }

    /// Removes the guild from a save that moves to another account, since the other account may have its own.
    public static void RemoveGuild(PlayerData moving) => (moving.guildItemData, moving.guildRank) = (null, 0);
}
