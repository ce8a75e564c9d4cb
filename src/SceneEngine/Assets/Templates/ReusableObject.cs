namespace SceneEngine;

/// <summary>
/// Lets a pool reuse an instance of a template, on whose top object this script stands. Each time the instance is
/// as if it were new: its scripts awake and start again, and get their OnDestroy when it goes back to the pool.
/// </summary>
public class ReusableObject : Script
{
    private ObjectTemplate template = null!;
    private (SceneObject Object, SceneObject[] Children, int Scripts)[] family = [];
    private Memory memory = null!;

    /// <summary>
    /// To be called when the instance goes back to the pool; it has to be switched off before. Its tweens, contacts and fingers no longer
    /// affect it.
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
    /// To be called before the instance is used again. Resets everything to its first state, still switched off. False when a
    /// part was destroyed, so that the instance cannot be reused.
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
