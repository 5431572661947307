namespace Game.PreBattle;

/// Who could go into battle, and the names of those who are chosen already.
public sealed record PartySelectionPayload(IReadOnlyList<PartyCandidate> Candidates, IReadOnlyList<string> Chosen);
