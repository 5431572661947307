public static class FlightWords
{
    /// Beside the top bar and the tab wall, to which they fly.
    public static CompletionRewardsProxyOverlayView RewardFlights(this SceneObject home)
    {
        var overlay = home.Child("RewardFlights").OnCanvas(SortingLayer.UITopFeedback).Fill();
        overlay.Add(new Group { BlocksTouches = false });
        return overlay.Add(new CompletionRewardsProxyOverlayView { home = home });
    }
}
