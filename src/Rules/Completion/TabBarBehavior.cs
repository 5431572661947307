namespace Game.Completion;

/// Whether the tab bar is shown after a reward. The last one leaves it to the stack, which shows it wherever no screen covers it.
public enum TabBarBehavior { Show = 0, Hide = 1, ViewStateDependent = 2 }
