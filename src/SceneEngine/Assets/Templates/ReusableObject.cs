namespace SceneEngine;

/// <summary>
/// Stands on top of an instance of a template that serves one user after another. Each has it as if it had just been made:
/// scripts wake and start for him, and have their farewell when he is done.
/// </summary>
public class ReusableObject : Script
{
    private ObjectTemplate template = null!;
    private (SceneObject Object, SceneObject[] Children, int Scripts)[] family = [];
    private Memory memory = null!;

    /// <summary>The last user is done and has switched the object off. No tween, contact or finger of his reaches it any more.</summary>
    public void End()
    {
        foreach (var (member, children, _) in family)
            foreach (var child in children)
                if (member.Exists && child.Exists) child.SetParent(member, keepWorldPose: false);
        foreach (var (member, _, _) in family)
            if (member.Exists) member.EndLife();
    }

    /// <summary>Makes everything as it was in the beginning, still switched off. False when a part is gone for good.</summary>
    public bool Renew()
    {
        foreach (var (member, _, _) in family)
            if (member.IsDoomed) return false;
        for (int i = 0; i < family.Length; i++)
        {
            var (member, children, scripts) = family[i];
            template.Begin(member, i);
            member.KeepChildren(children);
            member.KeepScripts(scripts);
        }
        memory.Restore();
        foreach (var (member, _, scripts) in family)
            for (int i = 0; i < scripts; i++) Engine.Scripts.Renumber(member.Scripts[i]);
        return true;
    }

    internal void Remember(ObjectTemplate template, SceneObject[] members)
    {
        this.template = template;
        family = Array.ConvertAll(members, member => (member, member.Children.ToArray(), member.Scripts.Count));
        memory = new Memory(members.SelectMany(member => member.Scripts).Where(script => script != this));
    }
}
