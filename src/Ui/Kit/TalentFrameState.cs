namespace Game.Kit;

/// The states of a talent: selected, available, another one of its tier is selected, or not available yet.
public enum TalentFrameState { Chosen, Free, Missed, Ahead }
