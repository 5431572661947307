/*
 * Builds a new battle from a BattleSave. Restore checks map and seed, recreates the characters
 * from their records, puts them into two new players and a BattleInfo, and returns the engine.
 * Side makes a player, WithArtifacts gives him the saved artifacts, and RestoreCharacter goes
 * through the character factory. The saved decisions aren't applied here.
 */
using Game.Arena;
using Game.Battles.Flow;
using Game.Battles.States;
using Game.Characters;
using Game.Dungeons.Making;
using Game.Players;
using Game.Players.Statuses;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;

namespace Game.Battles.Saves;

/// Recreates a saved battle at its beginning, with separate players, so that the local player isn't affected.
public sealed class BattleRestorer(
    ICharacterFactory characters, IPlayerFactory players, IGameStaticDataContainer content, IReadOnlyList<IStartingStatusSource> startingStatuses)
{
    /// Recreates the battle. The auto-battle then repeats the saved decisions. The stage is only needed if it isn't part of the campaign or a dungeon.
    public BattleEngineUtils Restore(BattleSave save, IBattleStageData? stage = null)
    {
        // A null name is replaced before the lookup, because a dictionary refuses null as a key.
        var map = content.BattleMaps.GetValueOrDefault(save.MapName ?? "") ?? throw new InvalidDataException($"The battle's map is unknown: {save.MapName}");
        var seed = save.Seed ?? throw new InvalidDataException("The battle has no seed of its own.");
        // Created once and used twice: with waves of 3 and 2, the enemy player is made from the
        // same five objects that enemyCharactersPerWave holds.
        var enemies = RestoreCharacter(save.EnemiesPerWave);
        var info = new BattleInfo(Side(save.localPlayer, save.Heroes.Select(hero => RestoreCharacter(hero))),
            Side(save.enemyPlayer, enemies.SelectMany(wave => wave)))
        {
            // The given stage wins, then a dungeon's, then the campaign's; if none is found,
            // StageData is null.
            StageData = stage ?? content.Table<DungeonIndex>().FindStage(save.stageId)
                ?? (IBattleStageData?)content.Campaign.Stages.GetValueOrDefault(save.stageId ?? ""),
            Title = save.Title,
            difficulty = save.difficulty,
            Seed = seed,
            IsQuickBattle = true,
            DoEnemiesActFirst = save.DoEnemiesActFirst,
            enemyCharactersPerWave = enemies,
            friendlyExtrasPerWave = RestoreCharacter(save.FriendlyExtrasPerWave, WithArtifacts(new FakePlayer())),
            enemyExtrasPerWave = RestoreCharacter(save.EnemyExtrasPerWave, WithArtifacts(new FakePlayer())),
            PortalSpawns = save.PortalSpawns,
        };
        return new(info, map, new DefaultGameRandom(seed)) { CharacterFactory = characters, StartingStatuses = startingStatuses };

        IPlayer Side(BattleSavePlayerData side, IEnumerable<ICharacter> party)
        {
            var player = WithArtifacts(players.Create(party, 0, null));
            // The dragon is created with its owner, so the player must exist first.
            player.Dragon = side.dragon == null ? null : RestoreCharacter(side.dragon, player);
            player.AddExternalStatusProvider(GlobalStatusType.PillarsOfPower, new ListStatusesProvider(side.statuses));
            return player;
        }

        // Both sides get all artifacts, since a character revived by the other side keeps its own.
        IPlayer WithArtifacts(IPlayer player)
        {
            // Later entries overwrite earlier ones: if both sets have the id 7, the one from
            // artifacts stays, not the one from enemyArtifacts.
            foreach (var (id, artifact) in save.localPlayerData.enemyArtifacts.Concat(save.localPlayerData.artifacts)) player.data.artifacts[id] = artifact;
            return player;
        }
    }

    /// <summary>
    /// The factory gets a new CharacterData made from the record, not the record in the save
    /// itself.
    /// </summary>
    ICharacter RestoreCharacter(CharacterData record, IPlayer? owner = null) => characters.CreateCharacter(new CharacterData(record), owner);

    ICharacter[][] RestoreCharacter(IReadOnlyList<IReadOnlyList<CharacterData>> waves, IPlayer? owner = null) =>
        [.. waves.Select(wave => wave.Select(record => RestoreCharacter(record, owner)).ToArray())];
}
