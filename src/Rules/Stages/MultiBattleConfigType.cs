namespace Game.Stages;

/// The game modes with separate settings for repeated battles.
public enum MultiBattleConfigType { Campaign, Dungeon, PhantomPortal, AccessoryDungeon, Vazovidi }
