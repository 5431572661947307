namespace Game.Empire;

public enum EmpireStructureType { Castle, House, IronFoundry, WoodMill, GoldMine, Library, DefenseTower, Forge, RecruitmentCenter, DragonPit, GuildHall }
