namespace Game.Heroes;

/// Asks for the hero card, from anywhere.
public sealed record HeroCardSignal(HeroCardPayload Payload);
