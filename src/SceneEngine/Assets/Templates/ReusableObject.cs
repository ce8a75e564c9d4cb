namespace SceneEngine;

/// <summary>
/// Stands on the top object of an instance that is used again and again. Each user gets the instance as
/// if it were new: its scripts awake and start again, and get their OnDestroy when the user is done.
/// </summary>
public class ReusableObject : Script
{
    private ObjectTemplate template = null!;
    private (SceneObject Object, SceneObject[] Children, int Scripts)[] family = [];
    private Memory memory = null!;

    /// <summary>
    /// Call when the user is done and has switched the object off. The user's tweens, contacts and fingers no longer affect the object.
    /// </summary>
    public void End()
    {
        foreach (var (member, children, _) in family)
            foreach (var child in children)
                if (member.Exists && child.Exists)
                    child.SetParent(member, keepWorldPose: false);
        foreach (var (member, _, _) in family)
            if (member.Exists)
                member.EndLife();
    }

    /// <summary>
    /// Resets everything to its first state, still switched off. False when a part was destroyed, so the instance cannot be reused.
    /// </summary>
    public bool Renew()
    {
        foreach (var (member, _, _) in family)
            if (member.IsDoomed)
                return false;

        for (var i = 0; i < family.Length; i++)
        {
            var (member, children, scripts) = family[i];
            template.Begin(member, i);
            member.KeepChildren(children);
            member.KeepScripts(scripts);
        }

        memory.Restore();
        foreach (var (member, _, scripts) in family)
            for (var i = 0; i < scripts; i++)
                Engine.Scripts.Renumber(member.Scripts[i]);
        return true;
    }

    internal void Remember(ObjectTemplate template, SceneObject[] members)
    {
        this.template = template;
        family = Array.ConvertAll(members, member => (member, member.Children.ToArray(), member.Scripts.Count));
        memory = new Memory(members.SelectMany(member => member.Scripts).Where(script => script != this));
    }
}
