using Game.Artifacts;

namespace Game.Battles.Saves;

/// The artifacts in a battle by their ids: those of the party, and all others.
public sealed record BattleSaveLocalPlayerData(Dictionary<int, ArtifactInstanceData> artifacts, Dictionary<int, ArtifactInstanceData> enemyArtifacts);
