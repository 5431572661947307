namespace Engine.Animation;

/// A clip as one state of an animator, and the state that follows at its end.
sealed record AnimatorState(string Name, Clip Clip, string Tag, string? Then);
