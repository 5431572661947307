namespace Game.Empire;

/// The types of buildings that the player can build. EmpireSaveData stores each type separately.
public enum EmpireStructureType { Castle, House, IronFoundry, WoodMill, GoldMine, Library, DefenseTower, Forge, RecruitmentCenter, DragonPit, GuildHall }
