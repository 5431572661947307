/*
 * Turns an entry sent by the server into what a row displays: formatted texts, the characters of
 * the party and a profile of the player. The entry does not change, but the profile may be updated
 * later, and then OnRefreshRequired tells the row to redraw. Factory creates the items, and
 * whoever holds them must call Dispose.
 */
using Game.Characters;
using Game.Guilds;
using Game.Profiles.Others;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Leaderboards;

/// A row of the leaderboard with the fastest victories on a stage: the battle and the player who won it.
public sealed class StageLeaderboardItemViewModel : IDisposable
{
    readonly StageLeaderboardEntryDTO entry;
    readonly IArenaPlayerProfileUIController arenaPlayerProfileUIController;
    /// <summary>
    /// Belongs to this item, which disposes of it. The same object is used for the row and for the
    /// profile dialog.
    /// </summary>
    readonly ArenaPlayerProfileViewModel player;

    StageLeaderboardItemViewModel(StageLeaderboardEntryDTO entry, ArenaPlayerProfileViewModel player,
        IArenaPlayerProfileUIController profiles, ICharacterFactory characters)
    {
        (this.entry, this.player, arenaPlayerProfileUIController) = (entry, player, profiles);
        // Shows the name and avatar from the entry without waiting for the player's details.
        // Skipped unless both are present.
        if (entry is { avatar: { } avatar, name.Length: > 0 }) player.SetupWithExistingData(avatar.id, entry.name);
        player.OnArenaPlayerDetailsUpdated += Refresh;
        Party = [.. (entry.heroes ?? []).Select(Create)];
        // A dragon without a positive baseId counts as none, so its place in the row stays empty.
        // Missing heroes likewise give an empty party.
        Dragon = entry.dragon is { baseId: > 0 } dragon ? Create(dragon) : null;

        // The characters belong to another player's battle, so they are created without a player
        // and their stats are not cached.
        ICharacter Create(StageLeaderboardCharacterDTO one)
            => characters.CreateCharacter(one.baseId, one.level, player: null, one.rank, one.ascensionLevel, shouldCacheStats: false);
    }

    public sealed class Factory(ArenaPlayerProfileViewModel.Factory players, IArenaPlayerProfileUIController profiles, ICharacterFactory characters)
    {
        public StageLeaderboardItemViewModel Create(StageLeaderboardEntryDTO entry) => new(entry, players.Create(entry.userId), profiles, characters);
    }

    public event Action? OnRefreshRequired;

    public string UserId => entry.userId;
    public IArenaPlayerProfileViewModel PlayerProfileViewModel => player;
    public int Rank => entry.rank;
    public string RankText => entry.rank.ToGameString();
    public string PowerText => entry.power.ToGameString();
    /// <summary>
    /// The entry has milliseconds, the formatter gets seconds: 83000 is passed as 83.
    /// </summary>
    public string TimeText => TimeFormatter.DigitalClockFormatter(entry.timeMs / 1000);
    public string GuildTagText => GuildDisplayFormatter.FormatTag(entry.guildTag);
    public IReadOnlyList<ICharacter> Party { get; }
    public ICharacter? Dragon { get; }

    public void OnPlayerAvatarClicked(int avatarId, string playerName)
    {
        player.SetupWithExistingData(avatarId, playerName);
        arenaPlayerProfileUIController.Show(player, "Stage Leaderboard");
    }

    /// <summary>
    /// Called when the board is cleared. Stops listening first, so the profile no longer reaches a
    /// row through this item.
    /// </summary>
    public void Dispose()
    {
        player.OnArenaPlayerDetailsUpdated -= Refresh;
        player.Dispose();
    }

    void Refresh() => OnRefreshRequired?.Invoke();
}
