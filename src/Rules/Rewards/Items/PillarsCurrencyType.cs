/*
 * The three kinds of pillars currency, numbered from 0.
 */
namespace Game.Rewards.Items;

public enum PillarsCurrencyType
{
    Bronze = 0,
    Silver = 1,
    Gold = 2,
}
