namespace Game.Empire;

/// What the player builds. Each type has its records in EmpireSaveData.
public enum EmpireStructureType { Castle, House, IronFoundry, WoodMill, GoldMine, Library, DefenseTower, Forge, RecruitmentCenter, DragonPit, GuildHall }
