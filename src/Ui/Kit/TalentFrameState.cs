namespace Game.Kit;

/// A talent was chosen, can be chosen now, was passed over, or waits for its turn.
public enum TalentFrameState { Chosen, Free, Missed, Ahead }
