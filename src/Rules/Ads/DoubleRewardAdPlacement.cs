namespace Game.Ads;

public enum DoubleRewardAdPlacement { None, KingsBrew, FreePack, DailyQuest }
