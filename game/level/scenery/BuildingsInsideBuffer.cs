namespace Game;

/// <summary>Insides of buildings that wait, hidden, for a vehicle to crash into one.</summary>
public sealed class BuildingsInsideBuffer : Component
{
    public sealed class InsideBuffer
    {
        public Transform?[] insideTemplateTrans = [];

        private int bufferIndex;

        /// <summary>Each only once.</summary>
        public Transform? GetTemplateTransform() =>
            bufferIndex < insideTemplateTrans.Length ? insideTemplateTrans[bufferIndex++].OrNone() : null;
    }

    private static BuildingsInsideBuffer? _instance;

    /// <summary>Insides that stand ready, by the type of the building.</summary>
    public InsideBuffer[] insidesBuffer = [];

    public static BuildingsInsideBuffer? Instance => SceneSingleton.Find(ref _instance);

    public Transform? GetInside(int buildingType) =>
        (uint)buildingType < insidesBuffer.Length ? insidesBuffer[buildingType].GetTemplateTransform() : null;
}
