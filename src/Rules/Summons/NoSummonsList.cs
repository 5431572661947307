/*
 * Ignores requests to open the list, through the interface's empty default method.
 */
namespace Game.Summons;

public sealed class NoSummonsList : ISummonsListOpener;
