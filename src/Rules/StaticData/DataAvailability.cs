namespace Game.StaticData;

public enum DataAvailability { Available, NotAvailable, EditorAvailable }
