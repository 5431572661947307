namespace Game.Stages;

/// Each remembers its own settings of repeated battles.
public enum MultiBattleConfigType { Campaign, Dungeon, PhantomPortal, AccessoryDungeon, Vazovidi }
