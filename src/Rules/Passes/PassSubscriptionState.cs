namespace Game.Passes;

public enum PassSubscriptionState { Free, Premium, Elite }
