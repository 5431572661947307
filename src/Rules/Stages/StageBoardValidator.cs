using Game.Battles;
using Game.Battles.Map;
using Game.StaticData;

namespace Game.Stages;

/// Checks that all characters of a stage have room on its map. Used by the validators of all game modes.
static class StageBoardValidator
{
    extension(IGameStaticDataContainer content)
    {
        /// Finds characters that have no room on the map. `place` is the beginning of the error messages, such as "campaign/campaign.json:
        /// CampaignStage-E01-S01".
        public IEnumerable<string> CheckBoard(string place, string mapName, IReadOnlyList<BattleStageWave> waves)
        {
            if (!content.BattleMaps.TryGetValue(mapName, out var map))
            {
                yield return $"{place}: there is no map \"{mapName}\"";
                yield break;
            }
            if (waves.Count != map.Waves.Count) yield return $"{place}: {waves.Count} waves, but \"{mapName}\" has {map.Waves.Count}";
            for (var i = 0; i < Math.Min(waves.Count, map.Waves.Count); i++)
            {
                if (waves[i].EnemyIds.Count == 0) yield return $"{place}, wave {i + 1}: nobody comes";
                if (map.Waves[i].friendsStartingPositions.Count < BattleInfo.MaxPartySize)
                    yield return $"{place}, wave {i + 1}: \"{mapName}\" has not enough places for a party";
                if (!content.HasRoom(map.Waves[i], waves[i])) yield return $"{place}, wave {i + 1}: \"{mapName}\" has not enough places for its enemies";
            }
        }

        bool HasRoom(BattleMapWaveData places, BattleStageWave wave)
        {
            var big = wave.EnemyIds.Count(id => content.CharactersBaseData.GetCharacterBaseById(id).IsBigCharacter);
            return big <= places.bigEnemiesStartingPositions.Count && wave.EnemyIds.Count - big <= places.enemiesStartingPositions.Count;
        }
    }
}
