namespace Stage;

public sealed class SceneLighting;
