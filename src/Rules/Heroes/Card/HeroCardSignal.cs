namespace Game.Heroes.Card;

/// Opens the hero card.
public sealed record HeroCardSignal(HeroCardViewModel Payload);

/// Fired when the hero card was closed. The player may have switched to another hero meanwhile.
public readonly record struct CharacterCardClosedSignal;
