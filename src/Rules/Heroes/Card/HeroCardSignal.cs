namespace Game.Heroes.Card;

/// Opens the screen with a hero's details.
public sealed record HeroCardSignal(HeroCardViewModel Payload);

/// Fired when the hero card was closed. The player may have switched to another hero meanwhile.
public readonly record struct CharacterCardClosedSignal;
