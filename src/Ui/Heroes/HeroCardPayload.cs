namespace Game.Heroes;

/// The heroes among whom one can turn, and which of them is shown first.
public sealed record HeroCardPayload(IReadOnlyList<HeroDetails> Heroes, int Place);
