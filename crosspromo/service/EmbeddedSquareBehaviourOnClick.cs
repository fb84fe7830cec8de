namespace Palvane.CrossPromo;

/// <summary>What a video in the scene does after a tap.</summary>
public enum EmbeddedSquareBehaviourOnClick
{
    DoNothing = 0,
    ShowNextVideo = 1,
    Hide = 2,
}
