namespace Game.Heroes.Card;

/// Asks for the hero card, from anywhere.
public sealed record HeroCardSignal(HeroCardViewModel Payload);

/// The card was closed. It may have turned to another hero than the one with whom it opened.
public readonly record struct CharacterCardClosedSignal;
