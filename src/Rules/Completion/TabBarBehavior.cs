namespace Game.Completion;

/// What the giver of a reward wishes of the tab bar afterwards. The stack shows it wherever no screen covers it.
public enum TabBarBehavior { Show = 0, Hide = 1, ViewStateDependent = 2 }
