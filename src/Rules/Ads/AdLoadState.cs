
/*
 * Tells how far an advertisement's loading is; the default value is Loading.
 */
namespace Game.Ads;

public enum AdLoadState { Loading, Ready, Failed, Idle }
