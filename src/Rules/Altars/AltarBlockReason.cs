namespace Game.Altars;

/// Why the target can't be raised here now, and the altar at which it can go on.
public sealed record AltarBlockReason(string Text, AltarType? AltarButtonType = null);
