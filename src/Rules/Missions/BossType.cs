namespace Game.Missions;

public enum BossType { CampaignBosses = 1, Dragons, LargeSizedBosses, MysteryIsland }
