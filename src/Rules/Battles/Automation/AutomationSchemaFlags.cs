/*
 * Listed singly in AutomationSchemaData.Flags; the values are not combinable bits.
 */
namespace Game.Battles.Automation;

public enum AutomationSchemaFlags
{
    IgnoreBuffsIfNoEnemiesInRange = 1,
    IgnoreAllyAdjacencyIfNoEnemiesInRange = 2,
    AvoidAsTarget = 3,
}
