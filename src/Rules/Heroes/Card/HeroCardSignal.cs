namespace Game.Heroes.Card;

/// Asks for the hero card, from anywhere.
public sealed record HeroCardSignal(HeroCardViewModel Payload);

/// The hero may be another than he was when the card opened.
public readonly record struct CharacterCardClosedSignal;
