namespace Game;

public sealed partial class FighterController
{
    /// <summary>One move of a fighter.</summary>
    public sealed class AnimationInfo
    {
        public AnimationClip? animClip;

        /// <summary>Sound played at the moment of action.</summary>
        public AudioClip? sfxClip;

        /// <summary>Point where the strike lands.</summary>
        public Transform? actionPosition;

        /// <summary>Time from the start of the clip to the moment of action, in seconds.</summary>
        public float actionDelay;

        /// <summary>Whether the move strikes the other fighter.</summary>
        public bool isAHit;
    }
}
