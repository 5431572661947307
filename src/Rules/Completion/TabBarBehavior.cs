namespace Game.Completion;

/// Whether the tab bar is visible after a reward. ViewStateDependent shows it whenever no other screen covers it.
public enum TabBarBehavior { Show = 0, Hide = 1, ViewStateDependent = 2 }
