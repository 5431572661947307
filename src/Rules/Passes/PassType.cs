namespace Game.Passes;

public enum PassType
{
    BattlePass = 0,
    DragonPass = 1,
    ForgePass = 2,
}
