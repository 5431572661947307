namespace Game.Campaign;

/// The stages that are open, and which of them is shown first.
public sealed record StageInfoPayload(IReadOnlyList<StageInfo> Stages, int Place);
