namespace Game;

/// <summary>Remembers across attempts that an object was hit, and hides it from then on.</summary>
public class GameElementHelper : Component
{
    public void SceneObjectCollide()
    {
    }
}
