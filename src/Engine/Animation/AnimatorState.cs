namespace Engine.Animation;

/// A clip as one state of an animator, and the state that follows at its end. Tag is a name that several states can share, such as "Idle", to find out which
/// kind of state is active.
sealed record AnimatorState(string Name, Clip Clip, string Tag, string? Then);
