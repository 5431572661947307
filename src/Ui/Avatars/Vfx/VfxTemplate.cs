using Game.Art;

namespace Game.Avatars.Vfx;

/// An effect in the colour of somebody's magic, to be played once or until it is ended. Equal ones can stand in for each other.
public readonly record struct VfxTemplate(string Name, Tone? Glow, bool Lingers);
