namespace Game.Empire;

public partial interface IEmpireManager
{
    /// For how many heroes the castle and the houses have room.
    int EmpireArmyCap => 0;
    bool IsEmpireArmyCapMaxedOut => false;

    IStructureManager? GetStructureManager(string structureId) => null;

    /// Shows the house whose next level is the best way to more room.
    void FocusOnUpgradableArmyCapStructure() { }
}
