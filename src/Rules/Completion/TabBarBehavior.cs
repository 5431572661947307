namespace Game.Completion;

/// Whether the main tab bar is visible after the player has closed the screen with his new rewards. ViewStateDependent shows it whenever no other screen
/// covers it.
public enum TabBarBehavior { Show = 0, Hide = 1, ViewStateDependent = 2 }
