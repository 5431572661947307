using System.Numerics;

namespace Engine.Particles;

/// One of an emitter's particles as it is now.
public readonly record struct FlyingParticle(int Place, Vector2 Position, float Size);
