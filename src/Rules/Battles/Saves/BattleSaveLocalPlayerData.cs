using Game.Artifacts;

namespace Game.Battles.Saves;

/// What is worn in a battle, by the party and by all others, under its serial ids.
public sealed record BattleSaveLocalPlayerData(Dictionary<int, ArtifactInstanceData> artifacts, Dictionary<int, ArtifactInstanceData> enemyArtifacts);
