namespace Stage;

public abstract class Collider : Component;
