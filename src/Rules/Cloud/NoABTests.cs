/*
 * Implements IABTests with no members of its own, leaving the interface's defaults.
 */
namespace Game.Cloud;

public sealed class NoABTests : IABTests;
